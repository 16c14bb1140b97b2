import { Injectable, inject } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { BaseEntity } from '@core/entity/base-entity';
import type { StateAttendanceForEventsInRangePayload } from '../records/state-attendance-for-events-in-range-payload';
import type { StateAttendanceForRepetitiveEventPayload } from '../records/state-attendance-for-repetitive-event-payload';
import { EventAttendancesApiService } from './event-attendances-api.service';
import { EventsApiService } from './events-api.service';
import { ManagementEventsApiService } from './management-events-api.service';

export enum StateAttendanceBulkOperation {
  stateAttendanceRange = 'state-attendance:range',
  stateAttendanceRepetitive = 'state-attendance:repetitive',
}

/** The events that were answered. */
export interface StatedEvents {
  ids: number[];
}

/** The acting member's answer to many events at once. */
@Injectable()
export class StateAttendanceBulkActionsApiService extends BaseApiService {
  readonly endpoint = 'bulk/events';

  private readonly changed = [
    inject(EventAttendancesApiService),
    inject(ManagementEventsApiService),
    inject(EventsApiService),
  ];

  stateAttendanceForEventsInRange(payload: StateAttendanceForEventsInRangePayload): Observable<StatedEvents> {
    return this.state(StateAttendanceBulkOperation.stateAttendanceRange, payload);
  }

  stateAttendanceForRepetitiveEvent(payload: StateAttendanceForRepetitiveEventPayload): Observable<StatedEvents> {
    return this.state(StateAttendanceBulkOperation.stateAttendanceRepetitive, payload);
  }

  modifiedCallback(): void {
    for (const service of this.changed) service.clearCache();
  }

  private state(operation: StateAttendanceBulkOperation, payload: BaseEntity): Observable<StatedEvents> {
    const body = { operation, data: payload.inCreateFormat, filters: null };
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<Partial<StatedEvents> | null>(url, body)),
      map((answer) => ({ ids: answer?.ids ?? [] })),
      tap(({ ids }) => ids.length && this.modifiedCallback()),
    );
  }
}
