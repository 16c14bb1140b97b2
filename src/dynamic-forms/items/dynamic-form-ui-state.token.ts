import { InjectionToken } from '@angular/core';

/** What shows a form in steps learns which fields stand on the screen. */
export interface DynamicFormUiState {
  addVisibleFormControl(path: string): void;
}

export const DYNAMIC_FORM_UI_STATE = new InjectionToken<DynamicFormUiState>('DYNAMIC_FORM_UI_STATE');
