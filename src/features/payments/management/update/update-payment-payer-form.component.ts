import { Component, inject } from '@angular/core';
import { type AbstractControl, Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { startWith, takeUntil } from 'rxjs';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { MemberIdControlComponent } from '@features/members/choosing/member-id-control.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';
import { Payment } from '../../records/payment';

export enum PaymentPayerType {
  none = 0,
  member = 1,
  manual = 2,
}

const { none, member, manual } = PaymentPayerType;

/** Who pays: a member, somebody else, or nobody yet. */
@Component({
  selector: 'qor-update-payment-payer-form',
  imports: [
    FormsUiModule,
    MemberIdControlComponent,
    SelectControlShellComponent,
    TextControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    @let controls = form.controls;
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-select-control
        formControlName="_payer_type"
        [label]="'modules.payments/labels.payer.val' | transloco"
        [options]="payerTypes"
      />
      @if (controls.member_id.enabled) {
        <qor-member-id-control
          formControlName="member_id"
          [additionalQueryModifiers]="membersWithPayments"
          [label]="'shared/labels.member.val' | transloco"
        />
      }
      @if (controls.payer_name.enabled) {
        <qor-text-control formControlName="payer_name" [label]="'modules.payments/labels.payer_name.val' | transloco" />
        <qor-text-control
          controlType="email"
          formControlName="payer_email"
          [label]="'modules.payments/labels.payer_email.val' | transloco"
        />
      }
      <qor-form-errors />
      <input type="submit" hidden />
    </form>
  `,
})
export class UpdatePaymentPayerFormComponent extends BaseFormComponent<Payment> {
  private readonly translations = inject(TranslocoService);
  private paymentId?: number;

  readonly form = this.formBuilder.group({
    _payer_type: [none],
    member_id: [null as number | null, Validators.required],
    payer_name: [null as string | null, Validators.required],
    payer_email: [null as string | null],
  });

  protected readonly membersWithPayments = [
    canPermissionFilterModifier({ permission: 'write', relatedObjectType: REFERENCE_TYPE.payment }),
  ];
  protected readonly payerTypes = [
    { value: none, label: this.translations.translate<string>('modules.payments/payer_types.labels.none.val') },
    { value: member, label: this.translations.translate<string>('modules.payments/payer_types.labels.member.val') },
    { value: manual, label: this.translations.translate<string>('modules.payments/payer_types.labels.manual.val') },
  ];

  static resolvePayerType({ member_id, payer_email, payer_name }: Payment): PaymentPayerType {
    if (member_id) return member;
    return payer_email || payer_name ? manual : none;
  }

  setDefaults(payment: Payment): void {
    const { _payer_type: type, member_id, payer_name, payer_email } = this.form.controls;
    this.paymentId = payment.id;
    this.form.setValue({
      _payer_type: UpdatePaymentPayerFormComponent.resolvePayerType(payment),
      member_id: payment.member_id ?? null,
      payer_name: payment.payer_name ?? null,
      payer_email: payment.payer_email ?? null,
    });
    const fields: [AbstractControl, PaymentPayerType][] = [
      [member_id, member],
      [payer_name, manual],
      [payer_email, manual],
    ];
    type.valueChanges.pipe(startWith(type.value), takeUntil(this.destroy$)).subscribe((chosen) => {
      for (const [control, ownType] of fields) {
        if (ownType === chosen) control.enable();
        else {
          control.reset();
          control.disable();
        }
      }
    });
  }

  /** Whoever paid before is named no longer. */
  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { member_id, payer_name, payer_email } = this.form.getRawValue();
    this.emitValue(new Payment({ id: this.paymentId, member_id, payer_name, payer_email }));
  }
}
