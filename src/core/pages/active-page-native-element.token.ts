import { InjectionToken } from '@angular/core';

/** The element of the page being shown; dialogs of its parts are presented over it. */
export const ACTIVE_PAGE_NATIVE_ELEMENT = new InjectionToken<HTMLElement>('ACTIVE_PAGE_NATIVE_ELEMENT');
