import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

/** What a form learns from the dialog that shows it. On a page there is none. */
export interface ModalFormProperties {
  /** True while the submitted form is being saved. */
  isLoading$: Observable<boolean>;
  /** Names one open dialog. */
  modalFormId: string;
  /** Each says whether a file that the user has picked for the form hasn't reached the gateway: it is on its way, or lost. */
  missingFiles: Set<() => boolean>;
}

export const MODAL_FORM_PROPERTIES = new InjectionToken<ModalFormProperties>('MODAL_FORM_PROPERTIES');
