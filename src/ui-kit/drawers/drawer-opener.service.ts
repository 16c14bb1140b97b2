import type { Type } from '@angular/core';

export interface DrawerData {
  drawerComponent: Type<unknown>;
  /** Any value but absent asks for a configurable drawer. */
  initialConfiguration?: unknown;
  [input: string]: unknown;
}

/** Shows one drawer at a time; the shell around the club's pages knows where. */
export abstract class DrawerOpenerService {
  abstract isDrawerOpen(): boolean;
  abstract closeDrawer(): void;
  abstract openBaseDrawer(data: DrawerData): void;
  abstract openConfigurableDrawer(data: DrawerData): void;
}
