/*
 * Defines the two modes and the token under which the chosen one is injected.
 */
import { InjectionToken } from '@angular/core';

export enum VersatileMode {
  browser = 0,
  touch = 1,
}

export interface VersatileComponentsConfiguration {
  mode: VersatileMode;
}

export const VERSATILE_COMPONENTS_CONFIGURATION = new InjectionToken<VersatileComponentsConfiguration>(
  'VERSATILE_COMPONENTS_CONFIGURATION',
);
