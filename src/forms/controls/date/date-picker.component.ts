import { Component, LOCALE_ID, computed, inject, input, output, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NgControl } from '@angular/forms';
import { type DatetimeCustomEvent } from '@ionic/angular';
import { IonButton } from '@ionic/angular/ion-button';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslocoPipe } from '@jsverse/transloco';
import { formatISO } from 'date-fns/formatISO';
import { map, switchMap } from 'rxjs';
import { loadedDateFormatter } from '@core/i18n/languages/load-language-data';
import { castToDate } from '@core/lib/cast-to-date';
import { isValidDate } from '@core/lib/is-valid-date';
import type { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';
import { PickerDialogDirective } from '@forms/controls/picker-field/picker-dialog.directive';
import { PickerFieldComponent } from '@forms/controls/picker-field/picker-field.component';
import { controlWithChanges } from '@forms/validation-display/control-with-changes';
import { watchIsControlRequired } from '@forms/validation-display/watch-is-control-required';
import { IonDatetime } from '@kit/toolkit-fields/ion-datetime.component';
import { CalendarAriaDirective } from './calendar-aria.directive';
import { type DateTest, IsDateEnabledPipe } from './is-date-enabled.pipe';

/** Without limits the toolkit offers nothing after this year. */
const EARLIEST_YEAR = 1900;
const LATEST_YEAR = 2300;

/** Nobody turns a wheel of sixty minutes for a training at half past five. */
const MINUTES = Array.from({ length: 12 }, (_, index) => index * 5);

export type DatePresentation = 'date' | 'date-time' | 'year';

type DatePickerControl = DescribedFormControl & Pick<BaseVersatileFormControl, 'handleBlur' | 'ngControl'>;

/** The field of every date control, and the toolkit's calendar that it opens. All dates are in the phone's time zone. */
@Component({
  selector: 'qor-date-picker',
  imports: [
    CalendarAriaDirective,
    IonButton,
    IonDatetime,
    IonModal,
    IsDateEnabledPipe,
    PickerDialogDirective,
    PickerFieldComponent,
    TranslocoPipe,
  ],
  template: `
    @let described = controlWithChanges() ?? control();
    <qor-picker-field
      iconName="app-calendar-outline"
      [control]="control()"
      [isDisabled]="isDisabled()"
      [placeholder]="described.placeholder"
      [text]="text()"
      (opened)="open()"
    />
    @if (!isDisabled()) {
      <ion-modal
        [attr.aria-label]="described.label"
        [isOpen]="isOpen()"
        [qorPickerDialog]="control()"
        (didDismiss)="leave()"
      >
        <ng-template>
          @if (described.label; as label) {
            <h2>{{ label }}</h2>
          }
          <ion-datetime
            qorCalendarAria
            size="cover"
            [firstDayOfWeek]="firstDayOfWeek"
            [hourCycle]="presentation() === 'date-time' ? 'h23' : undefined"
            [isDateEnabled]="disabledDate() | isDateEnabled"
            [locale]="localeId"
            [max]="latest"
            [minuteValues]="minutes()"
            [min]="earliest"
            [preferWheel]="presentation() === 'year'"
            [presentation]="presentation()"
            [value]="isoDate()"
            [yearValues]="years()"
            (ionChange)="choose($event)"
            #calendar
          >
            @if (presentation() === 'date-time') {
              <span slot="time-label">{{ 'shared/labels.time.val' | transloco }}</span>
            }
            <div class="buttons" slot="buttons">
              @if (date() && !isRequired()) {
                <ion-button fill="clear" class="clear" (click)="clear()">
                  {{ 'shared/actions.clear.val' | transloco }}
                </ion-button>
              }
              <ion-button fill="clear" class="cancel" (click)="calendar.cancel(true)">
                {{ 'shared/actions.cancel.val' | transloco }}
              </ion-button>
              <ion-button fill="clear" (click)="calendar.confirm(true)">
                {{ 'shared/actions.ok.val' | transloco }}
              </ion-button>
            </div>
          </ion-datetime>
        </ng-template>
      </ion-modal>
    }
  `,
  styles: `
    ion-modal {
      --width: min(90vw, 400px);
      --height: auto;
      --max-height: 96vh;
      --border-radius: var(--qor-radius-l);
      --background: var(--theme-card);

      /* The toolkit sets off the first dialog only, and this one mostly stands on a form in a dialog. */
      --box-shadow: 0 12px 40px rgb(0 0 0 / 22%) !important;
      --backdrop-opacity: 0.32 !important;

      ::ng-deep .ion-delegate-host {
        position: relative;
        contain: content;
        max-height: 96vh;
        overflow-y: auto;
      }
    }

    h2 {
      margin: 0;
      padding: var(--qor-space-4) calc(var(--qor-space-4) + var(--qor-space-1)) 0;
      font-size: var(--qor-text-l);
    }

    .ios h2 {
      padding-inline: var(--qor-space-4);
    }

    /* On a low screen the dialog scrolls; a calendar that gave way would cut its buttons off. */
    ion-datetime {
      flex-shrink: 0;

      --background: var(--theme-card);
      --wheel-fade-background-rgb: var(--theme-card-rgb);
      --ion-color-primary-rgb: var(--theme-color-secondary-rgb);

      /* The rows of this look share the height that is left. */
      &.ios:not(.datetime-presentation-year) {
        min-height: 420px;
      }

      &.ios.datetime-presentation-date-time {
        min-height: 472px;
      }
    }

    ion-datetime::part(calendar-days-of-week) {
      color: var(--theme-color-medium-text);
    }

    .buttons {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      justify-content: flex-end;
      padding: 0 var(--qor-space-2) var(--qor-space-2);
    }

    .clear {
      margin-inline-end: auto;
    }

    ion-button {
      --color: var(--theme-color-secondary-text);
    }

    .clear,
    .cancel {
      --color: var(--theme-color-medium-text);
    }
  `,
  // The toolkit's element would tie itself to the form's control, once more with each opening.
  providers: [{ provide: NgControl, useValue: null }],
})
export class DatePickerComponent {
  protected readonly earliest = String(EARLIEST_YEAR);
  protected readonly latest = String(LATEST_YEAR);

  readonly control = input.required<DatePickerControl>();
  readonly presentation = input.required<DatePresentation>();
  readonly date = input<Date | null>();
  /** The date as the user reads it. */
  readonly text = input<string | null>();
  readonly disabledDate = input<DateTest | null>();
  readonly isDisabled = input(false);

  readonly chosen = output<Date | null>();

  protected readonly controlWithChanges = controlWithChanges(this.control);
  protected readonly localeId = inject(LOCALE_ID);
  protected readonly firstDayOfWeek = loadedDateFormatter(this.localeId).dateFnsLocale.options?.weekStartsOn ?? 0;
  protected readonly isOpen = signal(false);
  protected readonly isoDate = computed(() => {
    const date = this.date();
    return isValidDate(date) ? formatISO(date) : undefined;
  });
  /** With the one that the date has brought along. */
  protected readonly minutes = computed(() => [...MINUTES, this.date()?.getMinutes() ?? 0]);
  /** The field itself, not the one whose validity it shows: one end of a range may be empty when the range may not. */
  protected readonly isRequired = toSignal(
    toObservable(this.control).pipe(
      switchMap((control) => control.validationControl$.pipe(map(() => control.ngControl?.control))),
      switchMap(watchIsControlRequired),
    ),
  );
  /** The wheel of years doesn't ask for each; undefined offers all of them. */
  protected readonly years = computed(() => {
    const isDisabled = this.disabledDate();
    if (this.presentation() !== 'year' || !isDisabled) return undefined;
    const all = Array.from({ length: LATEST_YEAR - EARLIEST_YEAR + 1 }, (_, index) => EARLIEST_YEAR + index);
    return all.filter((year) => !isDisabled(new Date(year, 0, 1)));
  });

  open(): void {
    if (!this.isDisabled()) this.isOpen.set(true);
  }

  protected leave(): void {
    this.isOpen.set(false);
    this.control().handleBlur();
  }

  protected choose({ detail: { value } }: DatetimeCustomEvent): void {
    this.chosen.emit(typeof value === 'string' && value ? castToDate(value) : null);
  }

  protected clear(): void {
    this.chosen.emit(null);
    this.isOpen.set(false);
  }
}
