import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { Event } from '../records/event';
import { EventAttendanceProperty } from '../records/event-attendance-property';

const notRefused = withFilter(EventAttendanceProperty.is_approved, FilterOperator.NOT_EQUAL, false);
const notDeclined = withFilter(EventAttendanceProperty.is_attending, FilterOperator.NOT_EQUAL, false);

/** Whom members see on an event's list: on that of a training everybody, on others nobody who was refused. */
export function applyVisibleAttendancesFilter(event: Event, options: DataGridOptions): DataGridOptions {
  if (event.isTraining) return options;
  return event.isNomination || event.isSimpleEvent
    ? modifyDataGridOptions(options, notRefused)
    : modifyDataGridOptions(options, notRefused, notDeclined);
}
