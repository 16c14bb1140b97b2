import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap, take } from 'rxjs';
import { ToastService } from '@core/platform/toast.service';
import { AttendanceTypesApiService } from '../../api/attendance-types-api.service';
import {
  type StatedEvents,
  StateAttendanceBulkActionsApiService,
} from '../../api/state-attendance-bulk-actions-api.service';
import { EventsActionsService } from '../../events-actions.service';
import type { StateAttendanceForEventsInRangePayload } from '../../records/state-attendance-for-events-in-range-payload';
import type { StateAttendanceForRepetitiveEventPayload } from '../../records/state-attendance-for-repetitive-event-payload';

type Statement = StateAttendanceForEventsInRangePayload | StateAttendanceForRepetitiveEventPayload;

/** Answers many events for the acting member, and says how many. */
@Injectable()
export class AttendanceStatementsService {
  private readonly bulkActions = inject(StateAttendanceBulkActionsApiService);
  private readonly attendanceTypes = inject(AttendanceTypesApiService);
  private readonly eventsActions = inject(EventsActionsService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  stateForRepetition(
    payload: StateAttendanceForRepetitiveEventPayload,
  ): Observable<StateAttendanceForRepetitiveEventPayload> {
    return this.announce(payload, this.bulkActions.stateAttendanceForRepetitiveEvent(payload));
  }

  stateForPeriod(payload: StateAttendanceForEventsInRangePayload): Observable<StateAttendanceForEventsInRangePayload> {
    return this.announce(payload, this.bulkActions.stateAttendanceForEventsInRange(payload));
  }

  /** Once the answers are stored it doesn't matter whether their type can be looked up. */
  private announce<P extends Statement>(payload: P, answer$: Observable<StatedEvents>): Observable<P> {
    const { attendance_type_id, attendance_note } = payload;
    const type$ = this.attendanceTypes.getSingle(Number(attendance_type_id)).pipe(
      take(1),
      catchError(() => of(undefined)),
      defaultIfEmpty(undefined),
    );
    return answer$.pipe(
      switchMap(({ ids }) => type$.pipe(map((type) => ({ event_ids: ids, type })))),
      map(({ event_ids, type }) => {
        const told = this.translations.translate<string>('modules.events/labels.state_attendance_bulk_count.val', {
          itemsCount: event_ids.length,
        });
        // A period without trainings is no success: whoever meant another one is to see it.
        if (event_ids.length) this.toasts.success(this.translations.translate('shared/labels.success.val'), told);
        else this.toasts.warning(told);
        if (type) this.eventsActions.eventAttendanceStated.next({ event_ids, attendance_type: type, attendance_note });
        return payload;
      }),
    );
  }
}
