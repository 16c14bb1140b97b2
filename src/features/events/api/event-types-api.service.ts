import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { type HttpOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { EventType } from '../records/event-type';

/** Joined to events by `EventsApiService`; others ask `ManagementEventTypesApiService`. */
@Injectable()
export class EventTypesApiService extends CodeListApiService<EventType> {
  static readonly endpoint = 'event-types';

  readonly endpoint = EventTypesApiService.endpoint;
  readonly model = EventType;
  override readonly defaultSorter = DataGridSorter.createFromJSON(['name']);

  /** Nobody has asked for the types: without them the reader of the events says that something went wrong. */
  override resolveOptions(): HttpOptions {
    return { ...super.resolveOptions(), headers: ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS) };
  }
}
