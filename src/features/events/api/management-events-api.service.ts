import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { type ApiId, dataOf } from '@core/api/base-api.service';
import { CrudApiService } from '@core/api/crud-api.service';
import {
  type CoercedRequestOptions,
  type HttpOptions,
  type RequestConfiguration,
  type RequestOptions,
  isRequestOptionsConfig,
} from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withFilter, withOnlyColumns, withoutPagination } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';
import { EventAttendanceProperty } from '../records/event-attendance-property';
import { EventSyncConfig } from '../records/event-sync-config';
import type { EventRequestExtra } from './event-request-extra';
import { EventsApiService } from './events-api.service';
import { withPaymentGroupIds } from './with-payment-group-ids';

export interface EventRequestConfiguration extends RequestConfiguration {
  extras?: readonly EventRequestExtra[];
}

export type EventRequestOptions = DataGridOptions | EventRequestConfiguration;

export interface EventSynchronizationSettings {
  config: EventSyncConfig;
  /** What the federation says about the event. */
  data: Event;
}

interface SynchronizationRow {
  service: number;
  config?: unknown;
  data?: object;
}

const FEDERATION_MATCHES = 2;

/** Plans events. A change may reach the later events of a repetition, so it answers with all that it has touched. */
@Injectable()
export class ManagementEventsApiService extends CrudApiService<Event, 'create' | 'updatePart' | 'delete'> {
  readonly endpoint = 'management/events';
  readonly model = Event;
  override readonly changesAnsweredWithList = ['create', 'updatePart', 'delete'] as const;
  protected override readonly relatedEndpoints = [EventsApiService.endpoint, 'planning-events'];

  override coerceRequestOptions(requestOptions?: EventRequestOptions): CoercedRequestOptions {
    return super.coerceRequestOptions(withPaymentGroupIds(requestOptions));
  }

  override updatePart(event: Event, requestOptions?: EventRequestOptions): Observable<Event[]> {
    return super.updatePart(event, requestOptions);
  }

  override delete(event: Event, requestOptions?: EventRequestOptions): Observable<Event[]> {
    return super.delete(event, requestOptions);
  }

  createAttendance(attendance: EventAttendance): Observable<EventAttendance> {
    return this.changeSheet(`${attendance.event_id}/attendances`, (url) =>
      this.httpClient.post(url, attendance.inCreateFormat),
    ).pipe(toAttendance);
  }

  getAttendances({ id }: Event, requestOptions?: RequestOptions): Observable<PagedResponse<EventAttendance>> {
    const { httpOptions } = super.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${id}/attendances`).pipe(
      take(1),
      switchMap((url) => this.httpClient.get<PagedResponse | null>(url, httpOptions)),
      map((answer) => ({
        meta: answer?.meta ?? emptyPagedResponse.meta,
        data: dataOf(answer).map((row) => new EventAttendance(row)),
      })),
    );
  }

  /** Leaves the caches as they are. */
  updateAttendances({ id }: Event, attendances: readonly EventAttendance[]): Observable<EventAttendance[]> {
    const event_attendances = attendances.map((attendance) => ({ ...attendance.inUpdateFormat, id: attendance.id }));
    return this.buildUrl(`${id}/attendances`).pipe(
      take(1),
      switchMap((url) => this.httpClient.patch<PagedResponse>(url, { event_attendances })),
      this.toArrayOf(EventAttendance),
    );
  }

  updateAttendance(attendance: EventAttendance, requestOptions?: RequestOptions): Observable<EventAttendance> {
    const { httpOptions } = super.coerceRequestOptions(requestOptions);
    return this.changeSheet(`${attendance.event_id}/attendances/${attendance.member_id}`, (url) =>
      this.httpClient.patch(url, attendance.inUpdateFormat, httpOptions),
    ).pipe(toAttendance);
  }

  deleteAttendance({ event_id, member_id }: EventAttendance): Observable<unknown> {
    return this.changeSheet(`${event_id}/attendances/${member_id}`, (url) => this.httpClient.delete(url));
  }

  /** Each member once. */
  getApprovedAttendantsMemberIds(event: Event): Observable<number[]> {
    const options = createDataGridOptions(
      withFilter(EventAttendanceProperty.is_approved, FilterOperator.EQUAL, true),
      event.isNomination ? withFilter(EventAttendanceProperty.is_attending, FilterOperator.EQUAL, true) : noModifier,
      withOnlyColumns([EventAttendanceProperty.member_id]),
      withoutPagination,
    );
    return this.getAttendances(event, options).pipe(
      map(({ data }) => [...new Set(data.map(({ member_id }) => member_id))]),
    );
  }

  /** How the event follows the federation's match; null when it doesn't. */
  getEventSynchronizationsConfig(id: number): Observable<EventSynchronizationSettings | null> {
    return this.buildUrl(`${id}/synchronizations`).pipe(
      take(1),
      switchMap((url) => this.httpClient.get<PagedResponse>(url)),
      map((answer) => {
        const found = (dataOf(answer) as SynchronizationRow[]).find(({ service }) => service === FEDERATION_MATCHES);
        return found ? { config: new EventSyncConfig(found.config), data: new Event({ ...found.data, id }) } : null;
      }),
    );
  }

  /** The gateway reads the reach of a change as keys without a value. */
  protected override change<R>(
    id: ApiId | null | undefined,
    requestOptions: EventRequestOptions | undefined,
    send: (url: string, httpOptions: HttpOptions) => Observable<R>,
  ): Observable<R> {
    const extras = isRequestOptionsConfig(requestOptions) ? (requestOptions as EventRequestConfiguration).extras : [];
    return super.change(id, requestOptions, (url, http) =>
      send(extras?.length ? `${url}?${extras.join('&')}` : url, http),
    );
  }

  private changeSheet<R>(path: string, send: (url: string) => Observable<R>): Observable<R> {
    return this.buildUrl(path).pipe(take(1), switchMap(send), this.modificationCallbackPipe());
  }
}

const toAttendance = map((answer: unknown) => new EventAttendance(answer));
