import { InjectionToken } from '@angular/core';

/** The accepted values of the `Server` header of answers. */
export const SUPPORTED_SERVER_HEADERS = new InjectionToken<readonly string[]>('SUPPORTED_SERVER_HEADERS');
