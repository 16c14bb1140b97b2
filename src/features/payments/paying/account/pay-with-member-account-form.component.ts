import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { FormSkeletonComponent } from '@kit/form-skeleton/form-skeleton.component';
import { HintComponent } from '@kit/hint/hint.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { MemberAccountsAvailableToPayPaymentService } from '../../api/member-accounts-available-to-pay-payment.service';
import { PayWithMemberAccount } from '../../records/pay-with-member-account';
import type { Payment } from '../../records/payment';
import { amountToPay } from '../../records/payment-amounts';

const MINIMUM = 0.01;

/** From which account, and how much. */
@Component({
  selector: 'qor-pay-with-member-account-form',
  imports: [
    AlertComponent,
    FormSkeletonComponent,
    FormsUiModule,
    HintComponent,
    LoadedComponent,
    NumberControlShellComponent,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="accounts">
      <qor-form-skeleton qorSkeleton [controlCount]="2" />
      @if (accounts.value()?.length) {
        <form [formGroup]="form" (ngSubmit)="submitForm()">
          <qor-hint [text]="'modules.payments/actions.pay_with_member_account.desc' | transloco" />
          <qor-select-control
            formControlName="member_account_id"
            [label]="'modules.member_accounts/labels.member_account.val' | transloco"
            [labelOnTop]="true"
            [options]="options()"
          />
          @if (chosenAccount()?.can_pay_payments === false) {
            <qor-alert
              qorAtom="warning"
              [content]="'modules.payments/hints.selected_member_account_cannot_pay_payments.val' | transloco"
            />
          }
          <qor-number-control
            formControlName="amount"
            [addOnAfter]="payment().currency_id"
            [label]="'modules.member_accounts/labels.amount.val' | transloco"
            [labelOnTop]="true"
            [max]="payment().remainingAmount"
            [maxDecimalPlaces]="2"
          />
          <qor-form-errors />
        </form>
      } @else if (accounts.value()) {
        <qor-alert
          qorAtom="warning"
          [content]="'modules.payments/hints.no_member_account_available_to_pay_payment.val' | transloco"
        />
      }
    </qor-loaded>
  `,
})
export class PayWithMemberAccountFormComponent extends BaseFormComponent<PayWithMemberAccount> {
  private readonly available = inject(MemberAccountsAvailableToPayPaymentService);

  readonly payment = input.required<Payment>();
  readonly useGeneralEndpoint = input(true);

  readonly form = this.formBuilder.group({
    amount: [null as number | null, [Validators.required, Validators.min(MINIMUM)]],
    member_account_id: [null as number | null, Validators.required],
  });

  protected readonly accounts = keepLoaded({
    params: computed(() => ({ payment: this.payment(), useGeneralEndpoint: this.useGeneralEndpoint() })),
    load: (_request, { payment, useGeneralEndpoint }) =>
      this.available.getMemberAccountsAvailableToPayPayment(payment, { useGeneralEndpoint }),
  });
  protected readonly options = computed(() =>
    (this.accounts.value() ?? []).map((account) => ({
      value: account.id,
      label: `${account.name} (${account.member_account_analytics?.state?.formatted})`,
      originalValue: account,
    })),
  );

  private readonly chosenId = toSignal(this.form.controls.member_account_id.valueChanges);
  protected readonly chosenAccount = computed(() => this.accounts.value()?.find(({ id }) => id === this.chosenId()));

  constructor() {
    super();
    effect(() => {
      const [only, ...others] = this.options();
      if (only && !others.length) untracked(() => this.form.controls.member_account_id.setValue(only.value));
    });
    // Once for each account: a typed amount must not change under the user's finger.
    effect(() => {
      const account = this.chosenAccount();
      if (!account) return;
      const balance = account.member_account_analytics?.state?.value ?? 0;
      untracked(() => this.form.controls.amount.setValue(Math.min(balance, amountToPay(this.payment()))));
    });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new PayWithMemberAccount(this.form.getRawValue()));
  }
}
