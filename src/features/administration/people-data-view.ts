import { type Type, inject } from '@angular/core';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type {
  AlwaysVisibleFixedCell,
  StaticContentValueComponent,
} from '@data-grid/dynamic-grid/dynamic-data-grid-cells';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { permissionTableAction } from '@session/permissions/permission-table-action';
import { ActivityLogsOpenDialogService } from './activity-logs/activity-logs-open-dialog.service';

export type PersonRow = DynamicDataViewDataItem;
export type PersonAction = TableRowAction<PersonRow>;

/** A column drawn by an element that takes the whole `row`. */
export const drawnFromRow = (component: Type<unknown>): StaticContentValueComponent => ({
  component: { component },
  componentParamsFactory: (row) => ({ row }),
});

/** The first column, without a title. */
export const openerDrawnFromRow = (component: Type<unknown>): AlwaysVisibleFixedCell => ({
  tableHeadCell: { title: '' },
  ...drawnFromRow(component),
});

/** Like all that follow, to be called where `inject` works. */
export const forWriters = (action: PersonAction): PersonAction =>
  permissionTableAction<PersonRow, PersonAction>(action, { permission: 'write' });

export function changeLogAction(referenceType: number): PersonAction {
  const activityLogs = inject(ActivityLogsOpenDialogService);
  return permissionTableAction<PersonRow, PersonAction>(
    {
      title: 'modules.activity_logs/actions.show_activity_log.val',
      action: ({ id }) => activityLogs.openActivityLogDialog(referenceType, id),
    },
    { permission: 'read', relatedObjectType: REFERENCE_TYPE.activityLog },
  );
}
