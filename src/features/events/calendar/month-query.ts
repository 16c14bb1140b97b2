import type { Day } from 'date-fns';
import { formatWireDateTime } from '@core/lib/format-wire-date';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import { withFilter, withFilterItem, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventRelation } from '../records/event-relation';
import { EVENT_ITEM_RELATIONS } from '../row/event-item-relations';
import { monthWeeks } from './month-days';

/** What the rows of a day need, and the calendar itself. */
const CALENDAR_RELATIONS = [
  EventRelation.summary,
  EventRelation.related_team_ids,
  EventRelation.training_group_ids,
  EventRelation.my_attendance,
  EventRelation.attachments,
  EventRelation.calendar_attendants,
  ...EVENT_ITEM_RELATIONS,
];

const { range_from, range_to } = EventFilterProperty;
const { GREATER_THAN_EQUAL, LESS_THAN_EQUAL } = FilterOperator;

export interface MonthQuery {
  /** Its first day. */
  month: Date;
  weekStartsOn: Day;
  filter: DataGridFilter;
  /** Brings how the member's own state is drawn. */
  stateRelation?: string;
}

/** All events of the weeks on the screen. */
export function monthQuery({ month, weekStartsOn, filter, stateRelation }: MonthQuery): DataGridOptions {
  const { from, to } = monthWeeks(month, weekStartsOn);
  const relations = [...CALENDAR_RELATIONS, ...(stateRelation ? [stateRelation] : [])];
  return createDataGridOptions(
    withRelations([...new Set(relations)]),
    ...filter.filters.map(withFilterItem),
    withFilter([range_to, range_from], GREATER_THAN_EQUAL, formatWireDateTime(from)),
    withFilter([range_to, range_from], LESS_THAN_EQUAL, formatWireDateTime(to)),
    withoutPagination,
  );
}
