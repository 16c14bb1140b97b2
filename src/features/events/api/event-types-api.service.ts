import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { EventType } from '../records/event-type';

/** Joined to events by `EventsApiService`; others ask `ManagementEventTypesApiService`. */
@Injectable()
export class EventTypesApiService extends CodeListApiService<EventType> {
  static readonly endpoint = 'event-types';

  readonly endpoint = EventTypesApiService.endpoint;
  readonly model = EventType;
  override readonly defaultSorter = DataGridSorter.createFromJSON(['name']);
}
