import { eachDayOfInterval } from 'date-fns/eachDayOfInterval';
import { endOfMonth } from 'date-fns/endOfMonth';
import { endOfWeek } from 'date-fns/endOfWeek';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfWeek } from 'date-fns/startOfWeek';
import type { Day } from 'date-fns';
import { sortBy } from '@core/lib/sort-by';
import type { Event } from '../records/event';
import { CalendarDay } from './calendar-day';
import { CalendarEvent, type EventDetailUrl } from './calendar-event';

/** The first and the last moment of the weeks that show a month. */
export function monthWeeks(monthStart: Date, weekStartsOn: Day): { from: Date; to: Date } {
  return { from: startOfWeek(monthStart, { weekStartsOn }), to: endOfWeek(endOfMonth(monthStart), { weekStartsOn }) };
}

/** Events of several days come first, so that each keeps one line; then the earlier ones. */
export function toCalendarEvents(events: readonly Event[], eventDetailUrl?: EventDetailUrl | null): CalendarEvent[] {
  const calendarEvents = events.map((event) => new CalendarEvent(event, eventDetailUrl)).filter(({ from }) => from);
  return sortBy(calendarEvents).by([{ desc: ({ isMultipleDay }) => isMultipleDay }, { asc: ({ from }) => from }]);
}

/** The days of a month and of the weeks around it, each with its events. */
export function monthDays(monthStart: Date, weekStartsOn: Day, events: readonly CalendarEvent[]): CalendarDay[] {
  const { from: start, to: end } = monthWeeks(monthStart, weekStartsOn);
  const days = eachDayOfInterval({ start, end }).map((date) => new CalendarDay(date));
  // Numbers: hundreds of events are compared with each day.
  const starts = days.map(({ date }) => date.getTime());
  for (const event of events) {
    const firstDay = event.from ? startOfDay(event.from).getTime() : Infinity;
    const end = event.to?.getTime() ?? -Infinity;
    days.forEach((day, index) => {
      if (starts[index] < firstDay || starts[index] > end) return;
      event.slot ??= day.getAvailableSlot();
      day.events.push(event);
    });
  }
  return days;
}
