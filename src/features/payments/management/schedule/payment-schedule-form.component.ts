import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, type FormGroup, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { of, pairwise, startWith, take, takeUntil } from 'rxjs';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ConfirmService } from '@core/platform/confirm.service';
import { ViewportService } from '@core/platform/viewport.service';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { ModalFormDefaultFooterButtonsComponent } from '@forms/modal-form/modal-form-default-footer-buttons.component';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { toCents } from '../../records/payment-amounts';
import type { PaymentSchedule } from '../../records/payment-schedule';
import { PaymentScheduleInstallment } from '../../records/payment-schedule-installment';
import { type Installment, countPaid, divideEqually, problemsOf, sumOf } from './installments';

/** The payment is to be paid at once. */
export interface PaymentScheduleRemoval {
  should_remove_payment_schedule: true;
}

type InstallmentRow = FormGroup<{ [K in keyof Installment]: FormControl<Installment[K]> }>;

const MAX_INSTALLMENTS = 48;

const PROBLEM_TEXTS = {
  noNullAmounts: 'modules.payments/hints.invalid_gradual_payment_amounts.val',
  invalidSumOfPayments: 'modules.payments/hints.invalid_sum_of_payments.val',
  invalidPaymentDates: 'modules.payments/hints.invalid_payment_dates.val',
} as const;

/** Divides a payment into installments. Saves nothing: the plan belongs to the form that has opened it. */
@Component({
  selector: 'qor-payment-schedule-form',
  imports: [
    AlertComponent,
    AsyncPipe,
    ButtonComponent,
    DateControlShellComponent,
    FormsUiModule,
    ModalFormDefaultFooterButtonsComponent,
    ModalFormFooterComponent,
    NumberControlShellComponent,
    PrettyCurrencyPipe,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-number-control
        formControlName="total_amount"
        [addOnAfter]="currency()"
        [label]="'modules.payments/labels.total_to_pay.val' | transloco"
        [maxDecimalPlaces]="2"
      />
      @if (paidAmount(); as paidAmount) {
        <p>{{ 'modules.payments/labels.paid.val' | transloco }}: {{ paidAmount | prettyCurrency: currency() }}</p>
      }
      <qor-number-control
        formControlName="installments_count"
        [label]="'modules.payments/labels.total_schedule_payments_count.val' | transloco"
        [max]="maxInstallmentsCount"
        [min]="minInstallmentsCount()"
        [showUiStepper]="true"
      />
      <qor-date-control
        formControlName="last_due_date"
        [label]="'modules.payments/labels.final_payment_schedule_due_date.val' | transloco"
      />
      <qor-button fill="link" [isDisabled]="!canRecount()" (click)="recountInstallments()">{{
        'modules.payments/actions.count_individual_schedule_payments.val' | transloco
      }}</qor-button>
      <ol formArrayName="schedule">
        @for (row of form.controls.schedule.controls; track row; let index = $index) {
          <li [formGroup]="row">
            <span>{{ index + 1 }}.</span>
            <qor-date-control
              formControlName="due_date"
              [label]="'modules.payments/labels.maturity_date.val' | transloco"
            />
            <qor-number-control
              formControlName="amount"
              [addOnAfter]="currency()"
              [label]="'shared/labels.amount.val' | transloco"
              [maxDecimalPlaces]="2"
            />
            @if (!isMobile()) {
              <span [title]="'modules.payments/labels.gradual_payments_summary.val' | transloco">{{
                gradualAmounts()[index] | prettyCurrency: currency()
              }}</span>
            }
          </li>
        }
      </ol>
      @if (submitAttempted()) {
        @for (problem of problems(); track problem) {
          <qor-alert qorAtom="danger" [content]="problemTexts[problem] | transloco" />
        }
      }
      <qor-form-errors />
      <input type="submit" hidden />
    </form>
    <qor-modal-form-footer>
      <qor-modal-form-default-footer-buttons />
      @if (scheduleExists()) {
        <qor-button
          color="danger"
          fill="transparent"
          [isDisabled]="(isLoading$ | async) === true"
          (click)="handleRemoveSchedule()"
          >{{ 'modules.payments/actions.remove_schedule.abbr' | transloco }}</qor-button
        >
      }
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: block;
      margin: var(--qor-space-4);
    }

    p {
      margin: 0;
      color: var(--theme-color-medium-text);
    }

    ol {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      container-type: inline-size;
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: 1.5em minmax(0, 6fr) minmax(0, 5fr);
      grid-auto-columns: minmax(5em, max-content);
      grid-auto-flow: column;
      align-items: center;
      gap: var(--qor-space-2);
    }

    /* Narrow phones and large texts: the amount stands below its day. */
    @container (width < 20rem) {
      li {
        grid-template-columns: 1.5em minmax(0, 1fr);
        grid-auto-flow: row;
      }

      li > :not(:first-child) {
        grid-column: 2;
      }
    }
  `,
})
export class PaymentScheduleFormComponent extends BaseFormComponent<PaymentSchedule | PaymentScheduleRemoval> {
  private readonly confirmService = inject(ConfirmService);
  private plan?: PaymentSchedule;
  private paidCount = 0;

  /** Rows come and go with their number, so a number counts when it has been typed to its end. */
  readonly form = this.formBuilder.group({
    total_amount: this.formBuilder.control<number | null>(null, { validators: Validators.required, updateOn: 'blur' }),
    installments_count: this.formBuilder.control<number | null>(2, {
      validators: Validators.required,
      updateOn: 'blur',
    }),
    last_due_date: this.formBuilder.control<Date | null>(null, Validators.required),
    schedule: this.formBuilder.array<InstallmentRow>([]),
  });

  protected readonly problemTexts = PROBLEM_TEXTS;
  protected readonly maxInstallmentsCount = MAX_INSTALLMENTS;
  protected readonly minInstallmentsCount = signal(2);
  protected readonly submitAttempted = signal(false);
  protected readonly scheduleExists = signal(false);
  protected readonly currency = signal<string | null | undefined>(null);
  protected readonly paidAmount = signal(0);
  protected readonly isMobile = toSignal(inject(ViewportService).isMobile$);
  protected readonly isLoading$ = this.modalFormProperties?.isLoading$ ?? of(false);

  private readonly value = signal(this.form.getRawValue());
  protected readonly canRecount = computed(() => !!this.value().total_amount && !!this.value().last_due_date);
  protected readonly problems = computed(() => {
    const { total_amount: total, schedule: installments } = this.value();
    return problemsOf({ total, installments });
  });
  /** What is paid by the day of each installment. */
  protected readonly gradualAmounts = computed(() =>
    this.value().schedule.map((_, index, rows) => sumOf(rows.slice(0, index + 1))),
  );

  constructor() {
    super();
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.value.set(this.form.getRawValue()));
  }

  setDefaults(plan: PaymentSchedule): void {
    this.plan = plan;
    const { controls } = this.form;
    const installments = installmentsOf(plan);
    const lastDueDate = plan.last_due_date ?? plan.lastInstallmentDueDate;
    this.currency.set(plan.currency);
    this.paidAmount.set(plan.paid_amount ?? 0);
    if (installments.length) {
      this.scheduleExists.set(true);
      this.paidCount = countPaid(installments, this.paidAmount());
      this.minInstallmentsCount.set(Math.min(this.paidCount + 1, installments.length));
    }
    controls.total_amount.setValue(plan.total_amount ?? null);
    controls.installments_count.setValue(installments.length || 2);
    controls.last_due_date.setValue(lastDueDate);
    this.showInstallments(installments);
    this.fitToCount();
    if (!installments.length) this.recountInstallments();
    this.observeChanges();
  }

  recountInstallments(): void {
    const { total_amount: total, last_due_date: lastDueDate, schedule: installments } = this.form.getRawValue();
    this.showInstallments(
      divideEqually({ total: total || null, lastDueDate, installments, paidCount: this.paidCount }, new Date()),
    );
  }

  submitForm(): void {
    this.submitAttempted.set(true);
    this.validateForm();
    if (!this.form.valid || this.problems().length) return;
    const { total_amount, last_due_date, schedule } = this.form.getRawValue();
    const plan = this.plan as PaymentSchedule;
    plan.total_amount = total_amount;
    plan.installments_count = schedule.length;
    plan.last_due_date = last_due_date;
    plan.schedule = schedule.map(
      ({ amount, due_date }) => new PaymentScheduleInstallment({ amount: { value: amount }, due_date }),
    );
    this.emitValue(plan);
  }

  handleRemoveSchedule(): void {
    this.confirmService
      .confirm({ message: 'modules.payments/actions.remove_schedule.title' })
      .pipe(take(1))
      .subscribe(() => this.emitValue({ should_remove_payment_schedule: true }));
  }

  /** A plan that had to wait for its total or its last day divides itself. */
  private observeChanges(): void {
    const { total_amount: total, installments_count: count, last_due_date: lastDueDate } = this.form.controls;
    const changesOf = <T>(control: FormControl<T>) =>
      control.valueChanges.pipe(startWith(control.value), pairwise(), takeUntil(this.destroy$));
    count.valueChanges.pipe(takeUntil(this.destroy$)).subscribe(() => this.fitToCount());
    changesOf(total).subscribe(([before]) => {
      if (!before) this.recountInstallments();
    });
    changesOf(lastDueDate).subscribe(([before, date]) => {
      this.form.controls.schedule.controls.at(-1)?.controls.due_date.setValue(date);
      if (!before) this.recountInstallments();
    });
  }

  /** The last installment is due on the plan's last day. */
  private fitToCount(): void {
    const { installments_count: wanted, last_due_date: lastDueDate, schedule } = this.form.getRawValue();
    const count = Math.trunc(Math.min(Math.max(wanted || 0, this.minInstallmentsCount()), MAX_INSTALLMENTS));
    const installments = Array.from({ length: count }, (_, index) => schedule[index] ?? { amount: 0, due_date: null });
    installments[count - 1] = { ...installments[count - 1], due_date: lastDueDate };
    this.showInstallments(installments);
  }

  private showInstallments(installments: readonly Installment[]): void {
    const rows = this.form.controls.schedule;
    while (rows.length > installments.length) rows.removeAt(-1, { emitEvent: false });
    while (rows.length < installments.length) rows.push(this.createRow(), { emitEvent: false });
    installments.forEach((installment, index) => {
      const row = rows.at(index);
      row.setValue(installment, { emitEvent: false });
      if (index < this.paidCount) return row.disable({ emitEvent: false });
      row.enable({ emitEvent: false });
      if (index === installments.length - 1) row.controls.due_date.disable({ emitEvent: false });
    });
    rows.updateValueAndValidity();
  }

  private createRow(): InstallmentRow {
    return this.formBuilder.group({
      amount: this.formBuilder.control<number | null>(null),
      due_date: this.formBuilder.control<Date | null>(null),
    });
  }
}

/** A last installment without an amount takes what the others leave. */
function installmentsOf({ schedule, total_amount: total }: PaymentSchedule): Installment[] {
  const installments = (schedule ?? []).map(({ amount, due_date }) => ({
    amount: amount?.value ?? 0,
    due_date: due_date ?? null,
  }));
  const last = installments.at(-1);
  const sum = sumOf(installments);
  if (last?.amount === 0 && sum > 0) last.amount = toCents((total ?? 0) - sum);
  return installments;
}
