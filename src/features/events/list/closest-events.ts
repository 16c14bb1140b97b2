import { type EnvironmentInjector, createEnvironmentInjector, importProvidersFrom } from '@angular/core';
import { type Observable, take } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination, withRelations, withSort } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EventsApiModule } from '../api/events-api.module';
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

/** The question may be under way while the member turns out to be gone: without a token it must not end the login. */
export function loadClosestEvents(events: EventsApiService, request: RequestConfiguration): Observable<Event[]> {
  const ignoreInterceptors = [...(request.ignoreInterceptors ?? []), 'X-Skip-ErrorMissingTokenInterceptor'];
  return events.getAll({ ...request, ignoreInterceptors, options: CLOSEST_EVENTS });
}

/** Asks before the list is there to ask: it finds the answer in the cache. Without one it asks again by itself. */
export function askAheadForClosestEvents(injector: EnvironmentInjector): void {
  const scope = createEnvironmentInjector([importProvidersFrom(EventsApiModule)], injector);
  loadClosestEvents(scope.get(EventsApiService), QUIET_REQUEST)
    .pipe(take(1))
    .subscribe({ error: () => undefined });
}
