import { Injectable, inject } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type HttpOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import type { AttendanceType } from '../records/attendance-type';
import type { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';
import { EventsApiService } from './events-api.service';

/** Whoever answers tells the user so; the gateway's own "Success" would be a second toast. */
const WITHOUT_TOAST: HttpOptions = { headers: ignoreInterceptorsHeaders([SkipInterceptorHeader.statusCode]) };

/** The acting member's own answers to events. */
@Injectable()
export class EventAttendancesApiService extends BaseApiService {
  readonly endpoint = 'event-attendances';

  private readonly events = inject(EventsApiService);

  /** For trainings. */
  createWithAttendanceType(event: Event, type: AttendanceType, note?: string | null): Observable<EventAttendance> {
    return this.create({ event_id: event.id, attendance_type_id: type.id, attendance_note: note || null });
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

  private create(body: object): Observable<EventAttendance> {
    return this.send(null, (url) => this.httpClient.post(url, body, WITHOUT_TOAST)).pipe(
      map((answer) => new EventAttendance(answer)),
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
