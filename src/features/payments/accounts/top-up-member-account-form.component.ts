import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import type { MemberAccount } from '../records/member-account';
import { MemberAccountTopUp } from '../records/member-account-top-up';

const MINIMUM = 1;

/** How much an account is to grow. */
@Component({
  selector: 'qor-top-up-member-account-form',
  imports: [FormsUiModule, HintComponent, NumberControlShellComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.member_accounts/top_up.hints.top_up_account.val' | transloco" />
      <qor-number-control
        formControlName="amount"
        [label]="'shared/labels.amount.val' | transloco"
        [labelOnTop]="true"
        [maxDecimalPlaces]="2"
        [min]="null"
      />
      <qor-form-errors />
    </form>
  `,
})
export class TopUpMemberAccountFormComponent extends BaseFormComponent<MemberAccountTopUp> {
  private memberAccount?: MemberAccount;

  readonly form = this.formBuilder.group({
    amount: [null as number | null, [Validators.required, Validators.min(MINIMUM)]],
  });

  setDefaults(memberAccount: MemberAccount, amount?: number): void {
    this.memberAccount = memberAccount;
    if (amount !== undefined) this.form.setValue({ amount });
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    this.emitValue(new MemberAccountTopUp({ ...this.form.getRawValue(), member_account_id: this.memberAccount?.id }));
  }
}
