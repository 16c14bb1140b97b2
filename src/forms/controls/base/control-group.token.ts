import { InjectionToken } from '@angular/core';

/** A control made of several fields. Those without a label of their own are known by its name. */
export interface ControlGroup {
  readonly label?: string | null;
}

export const CONTROL_GROUP = new InjectionToken<ControlGroup>('CONTROL_GROUP');
