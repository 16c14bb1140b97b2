import { Directive, LOCALE_ID, computed, inject, input, linkedSignal } from '@angular/core';
import { addMonths } from 'date-fns/addMonths';
import { endOfMonth } from 'date-fns/endOfMonth';
import { max } from 'date-fns/max';
import { min } from 'date-fns/min';
import { startOfMonth } from 'date-fns/startOfMonth';
import { merge } from 'rxjs';
import { formatWireDateTime } from '@core/lib/format-wire-date';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { withFilter, withFilterItem, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { DateRange } from '@core/values/date-range';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { EventsApiService } from '../api/events-api.service';
import { EventsActionsService } from '../events-actions.service';
import { newsOfEvents } from '../news-of-events';
import type { Event } from '../records/event';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventRelation } from '../records/event-relation';
import { MonthChangeDirection } from '../records/month-change-direction';
import type { MyEventAttendanceState } from '../records/my-event-attendance-state';
import { EVENT_ITEM_RELATIONS } from '../row/event-item-relations';
import type { EventDetailUrl } from './calendar-event';
import { monthWeeks } from './month-days';
import { weekStartOf } from './week-start-of';

export interface MyEventAttendanceStateDisplayConfiguration {
  /** The relation that brings the state. */
  relationName: string;
  getMyEventAttendanceState: (event: Event) => MyEventAttendanceState | null | undefined;
}

const CALENDAR_RELATIONS = [
  EventRelation.summary,
  EventRelation.related_team_ids,
  EventRelation.training_group_ids,
  EventRelation.my_attendance,
  EventRelation.attachments,
  EventRelation.calendar_attendants,
];

const { range_from, range_to } = EventFilterProperty;
const { GREATER_THAN_EQUAL, LESS_THAN_EQUAL } = FilterOperator;

/** The events of one month, and the way to others. How they look is up to the overviews. */
@Directive()
export abstract class EventsOverviewBaseComponent {
  private readonly eventsApi = inject(EventsApiService);
  private readonly actions = inject(EventsActionsService);
  private readonly weekStartsOn = weekStartOf(inject(LOCALE_ID));

  readonly filter = input<DataGridFilter | null>();
  /** Nothing loads before there is one, and another one loads anew: the id of the acting member. */
  readonly reloadId = input<unknown>();
  readonly myEventAttendanceStateDisplayConfiguration = input<MyEventAttendanceStateDisplayConfiguration | null>();
  /** How far back and ahead the member may go. The current month is always within reach. */
  readonly pagingRange = input<DateRange | null>();
  /** Shows the month of this day. */
  readonly fitToDate = input<Date | null>();
  readonly eventDetailUrl = input<EventDetailUrl | null>();
  /** Something is attached below: the lower corners stay square. */
  readonly containsIcalButton = input(false);

  protected readonly calendarDate = linkedSignal(() => startOfMonth(this.fitToDate() ?? new Date()));
  protected readonly month = computed(() => this.calendarDate().getMonth());
  protected readonly year = computed(() => this.calendarDate().getFullYear());

  protected readonly canGoPrev = computed(() => {
    const range = this.pagingRange();
    return !range || (!!range.from && this.calendarDate() > min([range.from, endOfMonth(new Date())]));
  });

  protected readonly canGoNext = computed(() => {
    const range = this.pagingRange();
    return !range || (!!range.to && this.calendarDate() < max([range.to, startOfMonth(new Date())]));
  });

  protected readonly loaded = keepLoaded({
    params: computed(() => {
      const filter = this.filter();
      return filter && this.reloadId() ? { options: this.optionsOf(filter), member: this.reloadId() } : undefined;
    }),
    load: (request, { options }) => this.eventsApi.getAll({ ...request, options }),
    announced$: merge(
      this.actions.singleEventAttendanceUpdated,
      this.actions.eventAttendanceSaved,
      this.actions.eventAttendanceDeleted,
      this.actions.eventAttendanceStated,
      this.actions.attendanceInDoubt,
      this.actions.eventsCreated,
      this.actions.eventsUpdated,
      this.actions.eventsDeleted,
      newsOfEvents(),
    ),
  });

  protected readonly events = computed(() => this.loaded.value() ?? []);

  protected readonly eventDetailOpacityFn = computed(() => {
    const stateOf = this.myEventAttendanceStateDisplayConfiguration()?.getMyEventAttendanceState;
    return (event: Event) => (event.is_archived || stateOf?.(event)?.display === 1 ? 0.5 : 1);
  });

  protected readonly eventDetailIsOutlinedFn = computed(() => {
    const stateOf = this.myEventAttendanceStateDisplayConfiguration()?.getMyEventAttendanceState;
    return (event: Event) => stateOf?.(event)?.display === 2;
  });

  protected monthChangeHandler(direction: MonthChangeDirection): void {
    if (direction === MonthChangeDirection.thisMonth) this.calendarDate.set(startOfMonth(new Date()));
    else this.calendarDate.update((date) => addMonths(date, direction === MonthChangeDirection.next ? 1 : -1));
  }

  /** All events of the weeks on the screen. */
  private optionsOf({ filters }: DataGridFilter): DataGridOptions {
    const { from, to } = monthWeeks(this.calendarDate(), this.weekStartsOn);
    const stateRelation = this.myEventAttendanceStateDisplayConfiguration()?.relationName;
    const relations = [...CALENDAR_RELATIONS, ...EVENT_ITEM_RELATIONS, ...(stateRelation ? [stateRelation] : [])];
    return createDataGridOptions(
      withRelations([...new Set(relations)]),
      ...filters.map(withFilterItem),
      withFilter([range_to, range_from], GREATER_THAN_EQUAL, formatWireDateTime(from)),
      withFilter([range_to, range_from], LESS_THAN_EQUAL, formatWireDateTime(to)),
      withoutPagination,
    );
  }
}
