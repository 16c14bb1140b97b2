import { type EnvironmentInjector, createEnvironmentInjector, importProvidersFrom } from '@angular/core';
import { type Observable, take } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination, withRelations, withSort } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { GraphicsService } from '@kit/graphics/graphics.service';
import { EventsApiModule } from '../api/events-api.module';
import { EventTypesApiService } from '../api/event-types-api.service';
import { EventsApiService } from '../api/events-api.service';
import { EventFilterModifier } from '../records/event-filter-modifier';
import type { Event } from '../records/event';
import { EventFilterProperty } from '../records/event-filter-property';
import { EVENT_ITEM_RELATIONS } from '../row/event-item-relations';

const CLOSEST_EVENTS = createDataGridOptions(
  withFilter(EventFilterProperty.specific, FilterOperator.EQUAL, { type: EventFilterModifier.my_overview }),
  withFilter(EventFilterProperty.is_future, FilterOperator.EQUAL, true),
  withSort(EventFilterProperty.range_from, 'ascend'),
  withRelations(EVENT_ITEM_RELATIONS),
  withPagination(5),
);

export function loadClosestEvents(events: EventsApiService, request: RequestConfiguration): Observable<Event[]> {
  return events.getAllUnnamed({ ...request, options: CLOSEST_EVENTS });
}

/**
 * Asks before the list is there to ask: it finds the answers in the cache. Without one it asks again by itself. Most
 * members have events ahead, so their types and the sign of an open answer are asked for at once.
 */
export function askAheadForClosestEvents(injector: EnvironmentInjector): void {
  const scope = createEnvironmentInjector([importProvidersFrom(EventsApiModule)], injector);
  const events = scope.get(EventsApiService);
  const asked = { error: () => undefined };
  loadClosestEvents(events, QUIET_REQUEST).pipe(take(1)).subscribe(asked);
  scope.get(GraphicsService).load('icons', 'question-in-full-circle').subscribe();
  scope.get(EventTypesApiService).getAll().pipe(take(1)).subscribe(asked);
}
