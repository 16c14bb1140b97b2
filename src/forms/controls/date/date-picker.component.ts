/*
 * Lets the user pick a date, a date with time or a year from a calendar in a dialog, and emits the
 * choice without writing the value itself. open() sets the start, from which the linked signal
 * takes what the calendar shows; later changes in the calendar go to that signal alone, so the
 * parent hears nothing before OK or clear. confirm() may keep the dialog open to lead the user to
 * an allowed day, and calls choose() once the shown day can be taken. When the dialog is
 * dismissed, leave() reports the blur.
 */
import {
  Component,
  ElementRef,
  LOCALE_ID,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NgControl } from '@angular/forms';
import { type DatetimeCustomEvent } from '@ionic/angular';
import { IonButton } from '@ionic/angular/ion-button';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslocoPipe } from '@jsverse/transloco';
import { addHours } from 'date-fns/addHours';
import { formatISO } from 'date-fns/formatISO';
import { isSameDay } from 'date-fns/isSameDay';
import { startOfHour } from 'date-fns/startOfHour';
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
import { closestAllowedDay } from './closest-allowed-day';
import { type DateTest, IsDateEnabledPipe } from './is-date-enabled.pipe';
import { YEARS, yearsWithDays } from './years-with-days';

/**
 * Decides three things: what the calendar lets the user pick, whether an empty field begins with a
 * full hour, and how the years on offer are worked out.
 */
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
            [min]="earliest"
            [preferWheel]="presentation() === 'year'"
            [presentation]="presentation()"
            [value]="shown()"
            [yearValues]="years()"
            (ionChange)="show($event)"
            #calendar
          >
            @if (presentation() === 'date-time') {
              <span slot="time-label">{{ 'shared/labels.time.val' | transloco }}</span>
            }
          </ion-datetime>
          <div class="buttons">
            @if (date() && !isRequired()) {
              <ion-button fill="clear" class="clear" (click)="choose(null)">
                {{ 'shared/actions.clear.val' | transloco }}
              </ion-button>
            }
            <ion-button fill="clear" class="cancel" (click)="isOpen.set(false)">
              {{ 'shared/actions.cancel.val' | transloco }}
            </ion-button>
            <ion-button fill="clear" (click)="confirm()">
              {{ 'shared/actions.ok.val' | transloco }}
            </ion-button>
          </div>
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
      --wheel-highlight-background: var(--theme-line);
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
  /** Without limits the toolkit offers nothing after this year. */
  protected readonly earliest = String(YEARS[0]);
  protected readonly latest = String(YEARS.at(-1));

  /**
   * Supplies the label and placeholder, receives the blur, and leads to the control that tells
   * whether clearing is allowed.
   */
  readonly control = input.required<DatePickerControl>();
  readonly presentation = input.required<DatePresentation>();
  readonly date = input<Date | null>();
  /** The date as the user reads it. */
  readonly text = input<string | null>();
  /**
   * Gets midnight of a day from closestAllowedDay, and the 1st of January where whole years are
   * tested.
   */
  readonly disabledDate = input<DateTest | null>();
  /**
   * While true, the template leaves the dialog out altogether.
   */
  readonly isDisabled = input(false);

  /**
   * Null when the user clears the field; cancelling emits nothing.
   */
  readonly chosen = output<Date | null>();

  /**
   * The calendar stands in the dialog's template and exists only while that is rendered. Reading
   * this earlier throws, so only confirm(), called from a button in the same template, uses it.
   */
  private readonly calendar = viewChild.required<unknown, ElementRef<HTMLElement>>('calendar', { read: ElementRef });

  /**
   * Takes the input signal itself, not its value, since a required input can't be read while the
   * fields are initialized. The template falls back to the plain control when this has nothing.
   */
  protected readonly controlWithChanges = controlWithChanges(this.control);
  protected readonly localeId = inject(LOCALE_ID);
  /**
   * Counts from 0 for Sunday, which is also used when the locale names no first day.
   */
  protected readonly firstDayOfWeek = loadedDateFormatter(this.localeId).dateFnsLocale.options?.weekStartsOn ?? 0;
  protected readonly isOpen = signal(false);
  /** Where the calendar begins. */
  private readonly start = signal(new Date());
  /** What it shows, in the toolkit's words. */
  protected readonly shown = linkedSignal(() => formatISO(this.start()));
  /** The field itself, not the one whose validity it shows: one end of a range may be empty when the range may not. */
  protected readonly isRequired = toSignal(
    toObservable(this.control).pipe(
      switchMap((control) => control.validationControl$.pipe(map(() => control.ngControl?.control))),
      switchMap(watchIsControlRequired),
    ),
  );
  /** The toolkit doesn't ask for each year; undefined offers all of them. */
  protected readonly years = computed(() => {
    // Reads the test and, for days, the start, so the list is worked out again when the dialog
    // opens on another date.
    const isDisabled = this.disabledDate();
    if (!isDisabled) return undefined;
    // For a year only its 1st of January is tested, as no day can be picked there.
    return this.presentation() === 'year'
      ? YEARS.filter((year) => !isDisabled(new Date(year, 0, 1)))
      : yearsWithDays(this.start(), isDisabled);
  });

  /** An empty field begins with today, or with the next full hour. */
  open(): void {
    if (this.isDisabled()) return;
    const date = this.date();
    const now = new Date();
    // At 14:30 this gives 15:00, and at exactly 14:00 it gives 15:00 as well.
    const next = this.presentation() === 'date-time' ? addHours(startOfHour(now), 1) : now;
    // The copy matters: a new object always counts as a change of the signal, so what was shown in
    // a cancelled visit is reset even if the date is the same. A missing or invalid date leads to
    // the closest allowed day from now.
    this.start.set(isValidDate(date) ? new Date(date) : closestAllowedDay(next, this.disabledDate()));
    this.isOpen.set(true);
  }

  protected leave(): void {
    // The dialog can also close by itself, for example by a tap beside it. If the signal stayed
    // true, the next open() would change nothing and the dialog would stay shut.
    this.isOpen.set(false);
    this.control().handleBlur();
  }

  protected show({ detail: { value } }: DatetimeCustomEvent): void {
    // The toolkit's value may also be a list or empty; only a single date in text form is kept.
    if (typeof value === 'string') this.shown.set(value);
  }

  /** Takes what is shown. Months lead on to their days, and a day that may not be chosen to the closest one that may. */
  protected confirm(): void {
    const date = castToDate(this.shown());
    // With days allowed from the 20th and the 15th shown, the first OK moves the calendar to the
    // 20th and leaves the dialog open; the second OK takes that day.
    const allowed = closestAllowedDay(date, this.disabledDate());
    const { classList, shadowRoot } = this.calendar().nativeElement;
    // The toolkit sets this class while its list of months and years covers the days.
    const areDaysHidden = classList.contains('month-year-picker-open');
    // The toolkit's own button is clicked to bring the days back. The dialog stays open in this
    // case, so the user sees the day before taking it with another OK.
    if (areDaysHidden) shadowRoot?.querySelector<HTMLElement>('.calendar-month-year-toggle')?.click();
    if (!isSameDay(allowed, date)) this.shown.set(formatISO(allowed));
    else if (!areDaysHidden) this.choose(date);
  }

  protected choose(date: Date | null): void {
    // The value goes out before the dialog closes, so the parent has it by the time leave()
    // reports the blur.
    this.chosen.emit(date);
    this.isOpen.set(false);
  }
}
