import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { DynamicDataSetGroup } from './dynamic-data-set-group';

/** What every look of the data set has in common. */
@Component({ selector: 'qor-versatile-dynamic-data-set', template: '' })
export abstract class VersatileDynamicDataSetComponent extends BaseVersatileComponent {
  @Input() value?: DynamicDataSetGroup | null;
  @Input() hideDataSetTitle = false;
  @Input() useNarrowLayout = false;
}
