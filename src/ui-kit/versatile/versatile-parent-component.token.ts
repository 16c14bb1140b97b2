import { InjectionToken } from '@angular/core';
import type { BaseVersatileComponent } from './base-versatile.component';

/** The shell in whose place an implementation is shown. */
export const VERSATILE_PARENT_COMPONENT = new InjectionToken<BaseVersatileComponent>('VERSATILE_PARENT_COMPONENT');
