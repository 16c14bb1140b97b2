import { InjectionToken } from '@angular/core';
import type { ModalFormProperties } from '@forms/modal-form/modal-form-properties.token';

/** Of a form on a page. A dialog has them among its properties. */
export const MISSING_FILES = new InjectionToken<ModalFormProperties['missingFiles']>('MISSING_FILES');
