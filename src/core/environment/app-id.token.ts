import { InjectionToken } from '@angular/core';

/** Identifies this build of the app to the gateway. */
export const APP_ID = new InjectionToken<string>('APP_ID');
