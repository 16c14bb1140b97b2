import type { BaseFormComponent } from '@forms/form-base/base-form.component';

/** What a form in a dialog offers beyond the base of all forms. */
export interface ModalForm<Value = unknown> extends BaseFormComponent<Value> {
  submitForm(): void;
  setDefaults?(defaults: unknown): void;
  /** The dialog stands. */
  afterDialogOpen?(): void;
}
