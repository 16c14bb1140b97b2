import { isSameDay } from 'date-fns/isSameDay';
import type { Observable } from 'rxjs';
import type { Event } from '../records/event';

export type EventDetailUrl = (event: Event) => Observable<string | null | undefined>;

/** An event in a calendar, where it keeps one line over all of its days. */
export class CalendarEvent {
  readonly id = this.originalEvent.id;
  readonly from = this.originalEvent.range?.from ?? null;
  /** An event that ends before it starts, or never, takes the day of its start. */
  readonly to = latest(this.from, this.originalEvent.range?.to ?? null);
  readonly isMultipleDay = !!this.from && !!this.to && !isSameDay(this.from, this.to);
  /** Its line, from 1 on; given on the first day on which it is shown. */
  slot?: number;

  constructor(
    readonly originalEvent: Event,
    readonly eventDetailLink?: EventDetailUrl | null,
  ) {}
}

const latest = (from: Date | null, to: Date | null): Date | null => (from && to && to > from ? to : from);
