import type { Type } from '@angular/core';
import type {
  AlwaysVisibleFixedCell,
  StaticContentValueComponent,
} from '@data-grid/dynamic-grid/dynamic-data-grid-cells';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import {
  isApplicationEvent,
  isEventWithoutPurpose,
  isNominationEvent,
  isOrganizingEvent,
  isPastEvent,
} from '@features/events/records/event-subject';
import { createEventSummary } from '@features/events/records/event-summary';
import { type EventAttendance, EventAttendanceCellComponent } from './event-attendance-cell.component';
import { type EventName, EventNameCellComponent } from './event-name-cell.component';
import { EventRecurrenceCellComponent, type EventRecurrence } from './event-recurrence-cell.component';
import { type ManagementEventRow, valueIn } from './event-row';
import { type EventTargeting, EventTargetingCellComponent } from './event-targeting-cell.component';
import { EventTypeCellComponent, type TypeOfEvent } from './event-type-cell.component';
import { EventWebCellComponent, type EventWebVisibility } from './event-web-cell.component';

/** Cells with values of their own, by the keys of the columns. */
export const MANAGEMENT_EVENT_CELLS: Readonly<Record<string, StaticContentValueComponent>> = {
  name: cell(EventNameCellComponent, (row): EventName => ({
    id: row.id,
    name: valueIn(row, 'name'),
    is_archived: valueIn(row, 'is_archived'),
  })),
  is_repetitive: cell(EventRecurrenceCellComponent, (row): EventRecurrence => ({
    id: row.id,
    name: valueIn(row, 'name'),
    is_repetitive: valueIn(row, 'is_repetitive'),
  })),
  attendance_state: cell(EventAttendanceCellComponent, (row): EventAttendance => ({
    id: row.id,
    name: valueIn(row, 'name'),
    attendance_state: row.extra_data?.attendance_state,
    _permissions: row._permissions,
    is_past: isPastEvent(row),
    isWithoutPurpose: isEventWithoutPurpose(row),
    isApplication: isApplicationEvent(row),
    isNomination: isNominationEvent(row),
    isOrganizing: isOrganizingEvent(row),
    summary: createEventSummary(row.extra_data?.summary, valueIn(row, 'purpose')),
    capacity_main: valueIn(row, 'capacity_main'),
    capacity_alt: valueIn(row, 'capacity_alt'),
    REFERENCE_TYPE: row.REFERENCE_TYPE,
  })),
  visible_on_web: cell(EventWebCellComponent, (row): EventWebVisibility => ({
    id: row.id,
    name: valueIn(row, 'name'),
    visible_on_web: valueIn(row, 'visible_on_web'),
    _permissions: row._permissions,
    REFERENCE_TYPE: row.REFERENCE_TYPE,
  })),
  event_targeting: cell(EventTargetingCellComponent, (row): EventTargeting => ({
    id: row.id,
    event_targeting: valueIn(row, 'event_targeting'),
  })),
};

export const EVENT_TYPE_CELL: AlwaysVisibleFixedCell = {
  tableHeadCell: { title: '' },
  ...cell(EventTypeCellComponent, (row): TypeOfEvent => ({ id: row.id, event_type: row.extra_data?.event_type })),
};

/** Grids ask for the value again and again; only another row is a new one. */
function cell(component: Type<unknown>, read: (row: ManagementEventRow) => object): StaticContentValueComponent {
  const known = new WeakMap<DynamicDataViewDataItem, { value: object }>();
  return {
    component: { component },
    componentParamsFactory: (row) => {
      const params = known.get(row) ?? { value: read(row as ManagementEventRow) };
      known.set(row, params);
      return params;
    },
  };
}
