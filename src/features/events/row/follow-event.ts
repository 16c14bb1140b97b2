import { type Signal, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, type Observable, catchError, distinctUntilChanged, filter, map, merge, switchMap, take } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { AuthService } from '@session/auth.service';
import { EventsApiService } from '../api/events-api.service';
import { withStatement } from '../attendance/with-statement';
import { EventsActionsService } from '../events-actions.service';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';
import { EventRelation } from '../records/event-relation';

const ATTENDANCE = createDataGridOptions(
  withRelations([
    EventRelation.attendance_state,
    EventRelation.my_attendance,
    EventRelation.my_overview_state,
    EventRelation.my_team_state,
    EventRelation.summary,
  ]),
);

/** Who comes to an event by now. Rows and lists that ask at the same time share one answer. */
export const attendanceNews = (events: EventsApiService, eventId: number): Observable<Event> =>
  events.getSingle(eventId, { ...QUIET_REQUEST, options: ATTENDANCE }).pipe(
    take(1),
    retryWithoutAnswer(),
    catchError(() => EMPTY),
  );

/**
 * An event as it is now: what changes elsewhere, and what the acting member answers elsewhere, is merged into it. To be
 * called where `inject` works.
 */
export function followEvent(source: Signal<Event | null | undefined>): Signal<Event | null | undefined> {
  const actions = inject(EventsActionsService);
  const events = inject(EventsApiService);
  const memberId = toSignal(
    inject(AuthService).currentSession$.pipe(
      map((session) => session?.active_member?.id),
      distinctUntilChanged(),
    ),
  );
  const event = linkedSignal(source);

  const isMine = (attendance: EventAttendance): boolean =>
    !!memberId() && attendance.event_id === event()?.id && attendance.member_id === memberId();

  actions.eventsUpdated.pipe(takeUntilDestroyed()).subscribe((changes) => {
    const current = event();
    const change = current && changes.find(({ id }) => id === current.id);
    if (change) event.set(changeRecord(current, change));
  });

  actions.eventAttendanceStated.pipe(takeUntilDestroyed()).subscribe((statement) => {
    event.update((current) => withStatement(current, statement) ?? current);
  });

  merge(
    actions.singleEventAttendanceUpdated.pipe(filter(isMine)),
    actions.eventAttendanceSaved.pipe(
      map(({ eventAttendance }) => eventAttendance.find(isMine)),
      filter((attendance) => !!attendance),
    ),
    actions.eventAttendanceDeleted.pipe(
      filter(isMine),
      map(() => null),
    ),
  )
    .pipe(takeUntilDestroyed())
    .subscribe((attendance) => {
      const current = event();
      const my_attendance = attendance && changeRecord(attendance, { event: null });
      if (current) event.set(changeRecord(current, { my_attendance }));
    });

  // Every answer counts, whoever gives it or takes it off the list.
  actions.attendanceChanged$
    .pipe(
      filter((eventId) => eventId === event()?.id),
      switchMap((eventId) => attendanceNews(events, eventId)),
      takeUntilDestroyed(),
    )
    .subscribe((news) => {
      const current = event();
      if (current?.id === news.id) event.set(changeRecord(current, news));
    });

  return event;
}
