import { Component, LOCALE_ID, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { addDays } from 'date-fns/addDays';
import { take } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { chunkArray } from '@core/lib/chunk-array';
import { drawnCount } from '@core/lib/drawn-count';
import { oneFrameLater } from '@core/lib/one-frame-later';
import { EventAttendanceStatusPipe } from '../answer/event-attendance-status.pipe';
import type { Event } from '../records/event';
import type { CalendarDay } from './calendar-day';
import type { CalendarEvent, EventDetailUrl } from './calendar-event';
import {
  IsInSelectedMonthPipe,
  IsLastDayOfWeekPipe,
  IsSameDayPipe,
  IsTodayPipe,
  IsWeekendDayPipe,
} from './calendar-pipes';
import { monthDays, toCalendarEvents } from './month-days';
import { weekStartOf } from './week-start-of';

/** A month in weeks, each day with bars for its events. Who places it loads the events and decides what a tap does. */
@Component({
  selector: 'qor-event-calendar',
  imports: [FancyDatePipe, IsInSelectedMonthPipe, IsLastDayOfWeekPipe, IsSameDayPipe, IsTodayPipe, IsWeekendDayPipe],
  template: `
    <div class="week" aria-hidden="true">
      @for (date of weekdays; track $index) {
        <span>{{ date | fancyDate: 'dayNameShort' }}</span>
      }
    </div>
    @for (week of weeks(); track week[0].day.date.getTime(); let weekIndex = $index) {
      <div class="week">
        @for (cell of week; track cell.day.date.getTime()) {
          @let day = cell.day;
          <button
            type="button"
            class="day"
            [attr.aria-current]="(day | isToday) ? 'date' : null"
            [class.other-month]="!(day | isInSelectedMonth: month())"
            [class.weekend]="day | isWeekendDay"
            (click)="press(day, $event)"
          >
            <span class="name">{{ names().get(day) }}</span>
            <span aria-hidden="true" class="number" [class.clickable]="isCalendarDayHeaderClickable()">{{
              day.date.getDate()
            }}</span>
            @if (weekIndex < filledWeeks()) {
              @for (event of cell.shown; track event.id) {
                @let original = event.originalEvent;
                @let opacity = eventDetailOpacityFn()(original);
                <span
                  aria-hidden="true"
                  class="event"
                  [attr.data-event]="event.id"
                  [class.band]="!original.is_single_day_event"
                  [class.first]="event.from | isSameDay: day.date"
                  [class.faded]="opacity < 1"
                  [class.last]="event.to | isSameDay: day.date"
                  [class.outlined]="eventDetailIsOutlinedFn()(original)"
                  [style.--event-color]="original.event_type?.color"
                  [style.--event-contrast]="original.event_type?.invertedColor"
                  [style.--event-opacity]="opacity"
                >
                  @if ((event.to | isSameDay: day.date) || (day.date | isLastDayOfWeek)) {
                    <span [class.cancelled]="original.is_archived">{{ event.from | fancyDate: 'systemTime' }}</span>
                  }
                </span>
              }
              @if (cell.hiddenCount > 0) {
                <span aria-hidden="true" class="more">+{{ cell.hiddenCount }}</span>
              }
            }
          </button>
        }
      </div>
    }
  `,
  providers: [EventAttendanceStatusPipe],
  styleUrl: './event-calendar.scss',
  host: { '[style.--event-rows]': 'dailyEventsLimit() ? dailyEventsLimit() + 1 : null' },
})
export class EventCalendarComponent {
  private readonly router = inject(Router);
  private readonly dates = inject(FancyDateService);
  private readonly statuses = inject(EventAttendanceStatusPipe);
  private readonly weekStartsOn = weekStartOf(inject(LOCALE_ID));

  /** From 0 for January. */
  readonly month = input<number>();
  readonly year = input<number>();
  readonly events = input<readonly Event[] | null>([]);
  /** More events become a number; 0 shows them all. */
  readonly dailyEventsLimit = input(0);
  /** Where a tap on a bar leads. */
  readonly eventDetailUrl = input<EventDetailUrl | null>();
  readonly isCalendarDayHeaderClickable = input(false);
  readonly eventDetailOpacityFn = input<(event: Event) => number>(() => 1);
  readonly eventDetailIsOutlinedFn = input<(event: Event) => boolean>(() => false);

  readonly dayClicked = output<CalendarDay>();
  /** Precedes `dayClicked` when the number was hit. */
  readonly dayHeaderClicked = output<CalendarDay>();

  private readonly calendarEvents = computed(() => toCalendarEvents(this.events() ?? [], this.eventDetailUrl()));

  protected readonly weeks = computed(() => {
    const [month, year] = [this.month(), this.year()];
    if (month === undefined || year === undefined) return [];
    const days = monthDays(new Date(year, month), this.weekStartsOn, this.calendarEvents());
    const limit = this.dailyEventsLimit();
    const cells = days.map((day) => {
      const events = day.slotsEvents;
      const shown = limit ? events.slice(0, limit) : events;
      return { day, shown, hiddenCount: events.length - shown.length };
    });
    return chunkArray(cells, 7);
  });

  protected readonly filledWeeks = drawnCount(() => (this.events()?.length ? this.weeks().length : 0), 2);

  private readonly drawnWeeks = oneFrameLater(this.weeks);
  /** For those who listen. Hundreds of events take a while to describe, so their bars are drawn first. */
  protected readonly names = computed(
    () => new Map(this.drawnWeeks()?.flatMap((week) => week.map(({ day }) => [day, this.nameOf(day)] as const))),
  );

  /** Any seven days in the right order. */
  protected readonly weekdays = Array.from({ length: 7 }, (_, index) =>
    addDays(new Date(2023, 0, 1), this.weekStartsOn + index),
  );

  protected press(day: CalendarDay, { target }: MouseEvent): void {
    const part = (target as Element).closest<HTMLElement>('.number, .event');
    if (part?.matches('.event')) this.openEvent(day, Number(part.dataset['event']));
    else if (part) this.dayHeaderClicked.emit(day);
    this.dayClicked.emit(day);
  }

  /** "Tuesday 5/1/2027: 17:30 Training (Coming), 19:00 Parents’ evening (You haven't answered yet.)" */
  private nameOf({ date, slotsEvents: events }: CalendarDay): string {
    const day = [FancyDateFormat.dayName, FancyDateFormat.fancyDate].map((format) =>
      this.dates.formatDate(date, format),
    );
    const names = events.map((event) => this.describe(event));
    return names.length ? `${day.join(' ')}: ${names.join(', ')}` : day.join(' ');
  }

  /** What the bar tells by its time and colours. */
  private describe({ from, isMultipleDay, originalEvent: event }: CalendarEvent): string {
    const time = from && !isMultipleDay ? `${this.dates.formatDate(from, FancyDateFormat.systemTime)} ` : '';
    const isAsked = event.is_archived || event.is_enrollable || !!event.my_attendance;
    const status = isAsked && this.statuses.transform(event, event.my_attendance, 'val')?.text;
    return `${time}${event.name}${status ? ` (${status})` : ''}`;
  }

  private openEvent({ events }: CalendarDay, eventId: number): void {
    const event = events.find(({ id }) => id === eventId);
    event
      ?.eventDetailLink?.(event.originalEvent)
      .pipe(take(1))
      .subscribe((url) => url && void this.router.navigateByUrl(url));
  }
}
