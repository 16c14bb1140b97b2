import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { EventType } from '../records/event-type';
import { EventTypesApiService } from './event-types-api.service';

@Injectable()
export class ManagementEventTypesApiService extends CrudApiService<EventType> {
  readonly endpoint = 'management/event-types';
  readonly model = EventType;
  override readonly bulkActionsKey = 'event_types';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  protected override readonly relatedEndpoints = [EventTypesApiService.endpoint];
}
