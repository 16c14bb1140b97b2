import { Injectable, inject } from '@angular/core';
import { type MonoTypeOperatorFunction, tap } from 'rxjs';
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

  private readonly eventTypes = inject(EventTypesApiService);

  protected override modificationCallbackPipe<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => {
      this.clearCache();
      this.eventTypes.clearCache();
    });
  }
}
