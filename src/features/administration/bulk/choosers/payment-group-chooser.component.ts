import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { PaymentGroupIdControlComponent } from '@features/payments/choosing/payment-group-id-control.component';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';

export interface PaymentGroupChoice {
  payment_group_id: number;
  /** Leaves out those who have a payment of the group already. */
  skip_existing: boolean;
}

/** The group of which members get a payment. */
@Component({
  selector: 'qor-payment-group-chooser',
  imports: [CheckboxControlShellComponent, FormsUiModule, HintComponent, PaymentGroupIdControlComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="description()" />
      <qor-payment-group-id-control
        formControlName="payment_group_id"
        [label]="'modules.payments/labels.payment_group.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-checkbox-control
        formControlName="includeExisting"
        [label]="'modules.members.bulk/add_to_payment_group.labels.include_existing.val' | transloco"
      />
      <qor-form-errors />
    </form>
  `,
})
export class PaymentGroupChooserComponent extends BaseFormComponent<PaymentGroupChoice> {
  readonly description = input<string>();

  readonly form = this.formBuilder.group({
    payment_group_id: [null as number | null, Validators.required],
    includeExisting: this.formBuilder.nonNullable.control(false),
  });
  override readonly validatorFieldsMap = { 'data.payment_group_id': 'payment_group_id' };

  submitForm(): void {
    this.validateForm();
    const { payment_group_id, includeExisting } = this.form.getRawValue();
    if (this.form.valid && payment_group_id) this.emitValue({ payment_group_id, skip_existing: !includeExisting });
  }
}
