import type { Type } from '@angular/core';
import type { BaseDataGridAddonComponent } from './base-data-grid-addon.component';

/** Names an add-on of a grid. Every new record makes a new add-on, so owners keep theirs. */
export interface AddonWithConfiguration<Configuration = unknown> {
  type: Type<BaseDataGridAddonComponent<Configuration>>;
  configuration?: Configuration;
}
