import { Component, signal } from '@angular/core';
import { BaseFormComponent } from '@forms/form-base/base-form.component';

/** Base of the invitation's forms. A form hands its value on and is busy until it is told the outcome. */
@Component({ selector: 'qor-invitation-step-form', template: '' })
export abstract class InvitationStepFormComponent<Value> extends BaseFormComponent<Value> {
  readonly isLoadingSignal = signal(false);

  submitForm(): void {
    this.validateForm();
    if (!this.form?.valid || this.isLoadingSignal()) return;
    this.isLoadingSignal.set(true);
    this.emitValue(this.readValue());
  }

  stopLoading(): void {
    this.isLoadingSignal.set(false);
  }

  /** Locked fields belong to the value. */
  protected readValue(): Value {
    return this.form?.getRawValue() as Value;
  }
}
