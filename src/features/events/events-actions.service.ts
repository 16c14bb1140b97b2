import { Injectable, type OnDestroy } from '@angular/core';
import { Subject, map, merge, mergeMap } from 'rxjs';
import type { AttendanceType } from './records/attendance-type';
import type { Event } from './records/event';
import type { EventAttendance } from './records/event-attendance';

/** An event of which only some fields are known; the others stay as they were. */
export type EventChange = Partial<Event> & Pick<Event, 'id'>;

export interface SavedSheet {
  eventId: number;
  eventAttendance: readonly EventAttendance[];
}

export interface BulkStatement {
  event_ids: readonly number[];
  attendance_type: AttendanceType;
  attendance_note?: string | null;
}

/** Tells open screens what happens to events and to who comes; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class EventsActionsService implements OnDestroy {
  readonly eventsCreated = new Subject<readonly Event[]>();
  readonly eventsUpdated = new Subject<readonly EventChange[]>();
  readonly eventsDeleted = new Subject<readonly Pick<Event, 'id'>[]>();
  /** All rows of a sheet. */
  readonly eventAttendanceSaved = new Subject<SavedSheet>();
  readonly singleEventAttendanceUpdated = new Subject<EventAttendance>();
  readonly eventAttendanceDeleted = new Subject<EventAttendance>();
  /** A closed sheet was opened again. */
  readonly eventAttendanceOpened = new Subject<{ eventId: number }>();
  /** The acting member answered many events at once. */
  readonly eventAttendanceStated = new Subject<BulkStatement>();
  /** The id of an event to which a change was sent and not confirmed: only the gateway knows what holds. */
  readonly attendanceInDoubt = new Subject<number>();
  /** Lists of events may lack one, show one too many, or have another order. */
  readonly listsChanged$ = merge(
    this.eventsCreated,
    this.eventsUpdated,
    this.eventsDeleted,
    this.eventAttendanceStated,
  );
  /** The id of the one event whose attendances are no longer the same. */
  readonly sheetChanged$ = merge(
    this.attendanceInDoubt,
    this.eventAttendanceSaved.pipe(map(({ eventId }) => eventId)),
    merge(this.singleEventAttendanceUpdated, this.eventAttendanceDeleted).pipe(map(({ event_id }) => Number(event_id))),
  );
  /** The same, also of each event that was answered with others. */
  readonly attendanceChanged$ = merge(
    this.sheetChanged$,
    this.eventAttendanceStated.pipe(mergeMap(({ event_ids }) => event_ids)),
  );

  ngOnDestroy(): void {
    this.eventsCreated.complete();
    this.eventsUpdated.complete();
    this.eventsDeleted.complete();
    this.eventAttendanceSaved.complete();
    this.singleEventAttendanceUpdated.complete();
    this.eventAttendanceDeleted.complete();
    this.eventAttendanceOpened.complete();
    this.eventAttendanceStated.complete();
    this.attendanceInDoubt.complete();
  }
}
