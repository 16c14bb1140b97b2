import type { Signal } from '@angular/core';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';

/** What the dialog of expected members shows; it changes while the dialog is open. */
export interface NotStatedAttendances {
  eventAttendances: Signal<readonly EventAttendance[]>;
  statedEventAttendances: Signal<readonly EventAttendance[]>;
  event: Signal<Event>;
}
