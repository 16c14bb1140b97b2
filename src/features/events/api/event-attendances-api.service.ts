import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  defer,
  filter,
  finalize,
  map,
  switchMap,
  take,
  tap,
  throwIfEmpty,
} from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type HttpOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { changeRecord } from '@core/entity/change-record';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { ChangesUnderWayInterceptor } from '@core/http/changes-under-way.interceptor';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withRelations } from '@core/query/data-grid-modifiers';
import { EventsActionsService } from '../events-actions.service';
import type { AttendanceType } from '../records/attendance-type';
import type { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';
import { EventProperty } from '../records/event-property';
import { EventRelation } from '../records/event-relation';
import { EventsApiService } from './events-api.service';

/** Whoever answers tells the user so; the gateway's own "Success" would be a second toast. */
const WITHOUT_TOAST: HttpOptions = { headers: ignoreInterceptorsHeaders([SkipInterceptorHeader.statusCode]) };

/** A lost answer is no failure before somebody has looked. */
const WITHOUT_FEEDBACK: HttpOptions = {
  headers: ignoreInterceptorsHeaders([SkipInterceptorHeader.statusCode, 'X-Skip-ErrorNoAnswerInterceptor']),
};

const MY_ATTENDANCE = createDataGridOptions(
  withOnlyColumns([EventProperty.id, EventRelation.my_attendance]),
  withRelations([EventRelation.my_attendance]),
);

interface Answer {
  event_id: number;
  is_attending?: boolean;
  attendance_type_id?: number;
  attendance_note: string | null;
  extra_amount?: number;
}

/** The acting member's own answers to events. */
@Injectable()
export class EventAttendancesApiService extends BaseApiService {
  readonly endpoint = 'event-attendances';

  private readonly events = inject(EventsApiService);
  private readonly actions = inject(EventsActionsService);
  private readonly changes = inject(ChangesUnderWayInterceptor);

  /** For trainings. */
  createWithAttendanceType(event: Event, type: AttendanceType, note?: string | null): Observable<EventAttendance> {
    return this.create({ event_id: event.id, attendance_type_id: type.id, attendance_note: note || null }).pipe(
      map((saved) => changeRecord(saved, { attendance_type: type })),
    );
  }

  /** For all other events. */
  createWithAttendingFlag(
    event: Event,
    isAttending: boolean,
    note?: string | null,
    extraAmount?: number | null,
  ): Observable<EventAttendance> {
    return this.create({
      event_id: event.id,
      is_attending: isAttending,
      attendance_note: note || null,
      ...(typeof extraAmount === 'number' && { extra_amount: extraAmount }),
    });
  }

  deleteAttendance({ id }: EventAttendance): Observable<unknown> {
    return this.send(id, (url) => this.httpClient.delete(url, WITHOUT_TOAST));
  }

  /**
   * On a bad line the gateway may have saved an answer and not been heard: then what it holds counts. Whatever else keeps an
   * answer from being saved, the screens may show more than is true.
   */
  private create(answer: Answer): Observable<EventAttendance> {
    const saved$ = defer(() => {
      let isSaved = false;
      return this.send(null, (url) => this.httpClient.post(url, answer, WITHOUT_FEEDBACK)).pipe(
        map((saved) => new EventAttendance(saved)),
        catchError((failure: unknown) =>
          (isWithoutAnswer(failure) ? this.findHeld(answer) : EMPTY).pipe(throwIfEmpty(() => failure)),
        ),
        tap(() => (isSaved = true)),
        finalize(() => {
          if (isSaved) return;
          this.events.clearCache();
          this.actions.attendanceInDoubt.next(answer.event_id);
        }),
      );
    });
    return this.changes.follow(saved$);
  }

  private findHeld(answer: Answer): Observable<EventAttendance> {
    const request = { ...QUIET_REQUEST, clearCacheBeforeRequest: true, options: MY_ATTENDANCE };
    return this.events.getSingle(answer.event_id, request).pipe(
      take(1),
      map(({ my_attendance }) => my_attendance),
      filter((held): held is EventAttendance => !!held && isSame(held, answer)),
      catchError(() => EMPTY),
    );
  }

  private send<R>(id: number | null, request: (url: string) => Observable<R>): Observable<R> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap(request),
      tap(() => this.events.clearCache()),
    );
  }
}

/** Whether the gateway holds everything that was sent. */
function isSame(held: EventAttendance, answer: Answer): boolean {
  const values: Record<string, unknown> = { ...held, extra_amount: held.extra_amount?.value ?? 0 };
  return Object.entries(answer).every(([field, sent]) => (values[field] ?? null) === sent);
}
