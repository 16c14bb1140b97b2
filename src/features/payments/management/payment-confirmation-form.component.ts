import { Component, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, catchError, map, of, startWith, switchMap, take } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns } from '@core/query/data-grid-modifiers';
import { DataViewExportFormat } from '@data-grid/views/data-view-export-format';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { ManagementPaymentTransactionsApiService } from '../api/management-payment-transactions-api.service';
import { TransactionsApiService } from '../api/transactions-api.service';
import type { PaymentTransaction } from '../records/payment-transaction';

export interface PaymentConfirmationDefaults {
  paymentId: number;
  paymentPurpose?: string | null;
  paymentTransaction?: PaymentTransaction | null;
}

export interface PaymentConfirmationValue {
  configuration: {
    payment_id: number;
    transaction_id: number | null;
    display_stamp: boolean;
    display_name: boolean;
    payment_purpose: string | null;
  };
  type: DataViewExportFormat;
}

/** What a proof of payment says. */
@Component({
  selector: 'qor-payment-confirmation-form',
  imports: [
    CheckboxControlShellComponent,
    FancyDatePipe,
    FormsUiModule,
    HintComponent,
    PrettyCurrencyPipe,
    TextControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.payments/actions.export_proof.desc' | transloco" />
      @if (paymentTransaction(); as paid) {
        @if (form.controls.transaction_id.value) {
          <div>
            <div class="label">{{ 'modules.transactions/labels.transaction.val' | transloco }}</div>
            <b>
              @if (currency(); as currency) {
                {{ paid.amount | prettyCurrency: currency }}
              }
              / {{ paid.created_at | fancyDate: 'fancyDate' }}</b
            >
          </div>
        }
      }
      <qor-text-control
        formControlName="payment_purpose"
        [label]="'modules.payments/labels.payment_purpose.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-checkbox-control
        formControlName="withoutName"
        [label]="'modules.payments/labels.hide_payment_name_on_proof.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-checkbox-control
        formControlName="withoutStamp"
        [label]="'modules.payments/labels.generate_proof_without_stamp.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
  styles: `
    .label {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }
  `,
})
export class PaymentConfirmationFormComponent extends BaseFormComponent<PaymentConfirmationValue> {
  private readonly paymentTransactions = inject(ManagementPaymentTransactionsApiService);
  private readonly transactions = inject(TransactionsApiService);

  readonly form = this.formBuilder.group({
    payment_id: [null as number | null, Validators.required],
    transaction_id: [null as number | null],
    withoutStamp: [false],
    withoutName: [{ value: false, disabled: true }],
    payment_purpose: [null as string | null],
    type: [DataViewExportFormat.pdf, Validators.required],
  });

  private readonly given = signal<PaymentTransaction | null | undefined>(undefined);
  protected readonly paymentTransaction = this.load(
    (given) => given?.id,
    (id) => this.paymentTransactions.getSingle(id, QUIET_REQUEST),
  );
  protected readonly currency = this.load(
    (given) => given?.transaction_id,
    (id) =>
      this.transactions
        .getSingle(id, { ...QUIET_REQUEST, options: createDataGridOptions(withOnlyColumns(['currency'])) })
        .pipe(map(({ currency }) => currency)),
  );

  constructor() {
    super();
    const { payment_purpose: purpose, withoutName } = this.form.controls;
    purpose.valueChanges.pipe(startWith(purpose.value), takeUntilDestroyed()).subscribe((text) => {
      if (text) return withoutName.enable();
      withoutName.reset(false);
      withoutName.disable();
    });
  }

  setDefaults({ paymentId, paymentPurpose, paymentTransaction }: PaymentConfirmationDefaults): void {
    this.form.patchValue({
      payment_id: paymentId,
      transaction_id: paymentTransaction?.transaction_id ?? null,
      payment_purpose: paymentPurpose ?? null,
    });
    this.given.set(paymentTransaction ?? null);
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { payment_id, transaction_id, withoutStamp, withoutName, payment_purpose, type } = this.form.getRawValue();
    this.emitValue({
      configuration: {
        payment_id: payment_id as number,
        transaction_id: transaction_id || null,
        display_stamp: !withoutStamp,
        display_name: !withoutName,
        payment_purpose,
      },
      type: type ?? DataViewExportFormat.pdf,
    });
  }

  /** What only explains the form: without it, it works as well. */
  private load<T>(
    idOf: (given: PaymentTransaction | null | undefined) => number | null | undefined,
    load: (id: number) => Observable<T>,
  ) {
    const loaded$ = toObservable(this.given).pipe(
      switchMap((given) => {
        const id = idOf(given);
        return Number.isInteger(id)
          ? load(id as number).pipe(
              take(1),
              catchError(() => of(null)),
            )
          : of(null);
      }),
    );
    return toSignal(loaded$);
  }
}
