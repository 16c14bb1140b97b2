import { Injectable, NgModule, inject } from '@angular/core';
import { addDays } from 'date-fns/addDays';
import { isSameDay } from 'date-fns/isSameDay';
import { startOfToday } from 'date-fns/startOfToday';
import { type Observable, map } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { formatWireDateTime } from '@core/lib/format-wire-date';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  noModifier,
  withFilter,
  withFilterItem,
  withPagination,
  withRelations,
  withSort,
} from '@core/query/data-grid-modifiers';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import type { Event } from '../records/event';
import { EventFilterProperty } from '../records/event-filter-property';
import { UpcomingEventsType } from '../records/upcoming-events-type';

export interface UpcomingEventsQuery extends Omit<RequestConfiguration, 'options'> {
  filter: DataGridFilter;
  relations: readonly string[];
  upcomingEventsType: UpcomingEventsType;
}

const MAX_DAYS_COUNT = 7;
const { is_future, range_from, range_to } = EventFilterProperty;

/** What is next, for the overview of a team: three events, or all on the nearest day that has any. */
@Injectable()
export class UpcomingEventsService {
  private readonly events = inject(EventsApiService);

  getUpcomingEvents(query: UpcomingEventsQuery): Observable<Event[]> {
    const { filter, relations, upcomingEventsType, ...request } = query;
    const isNearestDay = upcomingEventsType === UpcomingEventsType.nearestDay;
    const options = createDataGridOptions(
      ...filter.filters.map(withFilterItem),
      withFilter(is_future, FilterOperator.EQUAL, true),
      withSort(range_from, 'ascend'),
      withRelations(relations),
      withPagination(isNearestDay ? undefined : 3),
      isNearestDay ? withinDays(MAX_DAYS_COUNT) : noModifier,
    );
    return this.events
      .getAllUnnamed({ ...request, options })
      .pipe(map((events) => (isNearestDay ? events.filter((event) => endsWith(event, events[0])) : events)));
  }
}

function withinDays(count: number): DataGridModifier {
  const today = startOfToday();
  return (options) => {
    withFilter(range_to, FilterOperator.GREATER_THAN_EQUAL, formatWireDateTime(today))(options);
    const lastDay = formatWireDateTime(addDays(today, count));
    withFilter([range_to, range_from], FilterOperator.LESS_THAN_EQUAL, lastDay)(options);
  };
}

/** A single event needs no end. */
function endsWith(event: Event, first: Event): boolean {
  return event === first || (!!event.range?.to && !!first.range?.to && isSameDay(event.range.to, first.range.to));
}

@NgModule({ imports: [EventsApiModule], providers: [UpcomingEventsService] })
export class UpcomingEventsModule {}
