import { InjectionToken } from '@angular/core';
import type { TypedDynamicFormItem } from '../records/dynamic-form-item';

/** A list of items learns from its fields whether there is anything to show. */
export interface DynamicFormItemsLocalUiState {
  registerFieldVisibility(field: TypedDynamicFormItem, isVisible: boolean): void;
}

export const DYNAMIC_FORM_ITEMS_LOCAL_UI_STATE = new InjectionToken<DynamicFormItemsLocalUiState>(
  'DYNAMIC_FORM_ITEMS_LOCAL_UI_STATE',
);
