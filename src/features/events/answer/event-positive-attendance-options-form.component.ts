import { Component, computed, effect, inject, input, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { map, of } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withRelations } from '@core/query/data-grid-modifiers';
import { PaymentGroupsTotalSumPipe } from '@features/payments/amounts/payment-groups-total-sum.pipe';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';
import { AlertComponent } from '@kit/alert/alert.component';
import { HintComponent } from '@kit/hint/hint.component';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { type Event } from '../records/event';
import { EventRelation } from '../records/event-relation';

/** What goes along with a yes. Without `extra_amount` the contribution stays as it is. */
export interface PositiveAttendanceOptions {
  attendance_note: string | null;
  extra_amount?: number;
}

interface Defaults {
  attendance_note: string | null;
  extra_amount: number | null;
}

const NOTE_SIZE = { minRows: 2, maxRows: 2 };

/** Stands before a yes that may cost something: tells the price, and takes a note and a contribution. */
@Component({
  selector: 'qor-event-positive-attendance-options-form',
  imports: [
    AlertComponent,
    CheckboxControlShellComponent,
    EventsApiModule,
    FormErrorsComponent,
    HintComponent,
    LoadedComponent,
    NumberControlShellComponent,
    PaymentGroupsTotalSumPipe,
    ReactiveFormsModule,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="priced">
      @if (priced.value(); as event) {
        <form [formGroup]="form" (ngSubmit)="submitForm()">
          @if (event.mainCapacityIsFull) {
            <qor-alert qorAtom="warning" [content]="'modules.events/hints.can_attend_as_alternate.val' | transloco" />
          }
          <qor-hint [text]="'modules.events/actions.positive_presence_options.desc' | transloco" />
          <div>
            <qor-checkbox-control
              [formControl]="withNote"
              [label]="'modules.events/labels.set_attendance_note.val' | transloco"
            />
            @if (hasNote()) {
              <qor-textarea-control
                formControlName="attendance_note"
                [autoSize]="noteSize"
                [placeholder]="'shared/labels.my_note.val' | transloco"
              />
            }
          </div>
          @if (event.hasPaymentGroup || event.can_pay_extra) {
            <div class="payment">
              @if (event.hasPaymentGroup) {
                <qor-alert
                  qorAtom="success"
                  [content]="
                    event.haveOnlyVoluntaryPaymentGroups
                      ? ('modules.events/hints.have_only_voluntary_payment.val' | transloco)
                      : ('modules.events/hints.payment_will_be_generated.val'
                        | transloco: { amount: event.payment_groups | paymentGroupsTotalSum })
                  "
                />
              }
              @if (event.can_pay_extra) {
                @if (!event.haveOnlyVoluntaryPaymentGroups) {
                  <qor-checkbox-control
                    [formControl]="withExtraAmount"
                    [label]="'modules.events/labels.extra_amount.abbr' | transloco"
                  />
                }
                @if (isExtraAmountShown()) {
                  <qor-number-control
                    formControlName="extra_amount"
                    [addOnAfter]="event.extra_amount_currency_id"
                    [label]="'modules.events/labels.extra_amount.val' | transloco"
                    [maxDecimalPlaces]="0"
                    [min]="0"
                  />
                }
                <qor-hint [text]="'modules.events/labels.extra_amount.desc' | transloco" />
              }
            </div>
          }
          <qor-form-errors />
        </form>
      }
    </qor-loaded>
  `,
  styles: `
    form,
    .payment {
      display: grid;
      gap: var(--qor-space-3);
    }

    .payment {
      padding-block-start: var(--qor-space-4);
      border-block-start: 1px solid var(--theme-line);
    }
  `,
})
export class EventPositiveAttendanceOptionsFormComponent
  extends BaseFormComponent<PositiveAttendanceOptions>
  implements ModalForm<PositiveAttendanceOptions>
{
  private readonly eventsApi = inject(EventsApiService);
  private readonly amountField = viewChild(NumberControlShellComponent);

  readonly event = input<Event | null>();

  readonly form = this.formBuilder.group({
    attendance_note: [null as string | null],
    extra_amount: [null as number | null, Validators.min(0)],
  });

  protected readonly withNote = new FormControl(false, { nonNullable: true });
  protected readonly withExtraAmount = new FormControl(false, { nonNullable: true });
  protected readonly hasNote = toSignal(this.withNote.valueChanges, { initialValue: false });
  protected readonly hasExtraAmount = toSignal(this.withExtraAmount.valueChanges, { initialValue: false });
  protected readonly noteSize = NOTE_SIZE;

  /** Rows of lists know only that an event costs something, not how much. */
  protected readonly priced = keepLoaded({
    params: () => this.event() ?? undefined,
    load: (request, event) =>
      !event.hasPaymentGroup || event.payment_groups?.length
        ? of(event)
        : this.eventsApi
            .getSingle(event.id, { ...request, options: PRICE_ONLY })
            .pipe(map(({ payment_groups }) => changeRecord(event, { payment_groups }))),
  });

  protected readonly isExtraAmountShown = computed(() => {
    const event = this.priced.value();
    return !!event?.can_pay_extra && (this.hasExtraAmount() || event.haveOnlyVoluntaryPaymentGroups);
  });

  private storedAmount: number | null = null;

  constructor() {
    super();
    effect(() => {
      // What isn't on the screen keeps nobody from accepting.
      const { extra_amount: amount } = this.form.controls;
      if (this.isExtraAmountShown()) amount.enable();
      else amount.disable();
    });
    effect(() => {
      if (this.hasExtraAmount()) this.amountField()?.focus();
    });
  }

  setDefaults({ attendance_note, extra_amount }: Defaults): void {
    this.storedAmount = extra_amount;
    this.form.setValue({ attendance_note, extra_amount });
    // Nothing is charged, or taken back, that isn't on the screen.
    this.withExtraAmount.setValue(!!extra_amount);
  }

  /** Nobody says yes to a price that hasn't been shown. */
  submitForm(): void {
    const event = this.priced.value();
    if (!event) return;
    this.validateForm();
    if (!this.form.valid) return;
    const { attendance_note, extra_amount } = this.form.getRawValue();
    const amount = (this.isExtraAmountShown() ? extra_amount : null) ?? (this.storedAmount ? 0 : undefined);
    this.emitValue({
      attendance_note: this.hasNote() ? attendance_note : null,
      ...(event.can_pay_extra && amount !== undefined && { extra_amount: amount }),
    });
  }

  /** A few words are no reason to ask before they are left. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }
}

const PRICE_ONLY = createDataGridOptions(
  withRelations([EventRelation.payment_groups]),
  withOnlyColumns([EventRelation.payment_groups]),
);
