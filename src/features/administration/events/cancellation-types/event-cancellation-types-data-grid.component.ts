import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Subject, debounceTime, finalize, merge } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByPosition, withoutPagination } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { type RowOrder, TableComponent } from '@data-grid/table/table.component';
import { EnumeratorValuePipe } from '@features/enumerators/elements/enumerator-value.pipe';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { EventCancellationTypesApiService } from '@features/events/api/event-cancellation-types-api.service';
import { EventCancellationTypesActionsService } from '@features/events/event-cancellation-types-actions.service';
import type { EventCancellationType } from '@features/events/records/event-cancellation-type';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { permissionTableAction } from '@session/permissions/permission-table-action';
import { runToEnd } from '../../run-to-end';
import { EventCancellationTypesModule } from './event-cancellation-types.module';
import { ManagementEventCancellationTypesActionsService } from './management-event-cancellation-types-actions.service';

type RowAction = TableRowAction<EventCancellationType>;

const IN_ORDER = createDataGridOptions(canPermissionFilterModifier('read'), withoutPagination, sortByPosition);

/** The club's reasons for cancelling events, in the order in which they are offered. */
@Component({
  selector: 'qor-event-cancellation-types-data-grid',
  imports: [
    AsyncPipe,
    EnumeratorValuePipe,
    EventCancellationTypesModule,
    LoadedComponent,
    TableBodyDirective,
    TableComponent,
  ],
  template: `
    <qor-loaded [of]="eventCancellationTypes">
      @if (eventCancellationTypes.value(); as types) {
        <qor-table
          [actions]="actions"
          [data]="types"
          [headCells]="headCells"
          [isLoading]="eventCancellationTypes.isLoading()"
          [isRowsOrderingEnabled]="isRowsOrderingEnabled()"
          (rowsOrderChange)="onDrop($event)"
        >
          <ng-template let-type qorTableBody [typeDef]="rowType">
            <td>{{ type.label }}</td>
            <td>{{ type.note_type | enumeratorValue$: noteTypes | async }}</td>
          </ng-template>
        </qor-table>
      }
    </qor-loaded>
  `,
})
export class EventCancellationTypesDataGridComponent {
  private readonly cancellationTypes = inject(EventCancellationTypesApiService);
  private readonly managementActions = inject(ManagementEventCancellationTypesActionsService);
  private readonly executeAction = runToEnd();
  private readonly lostOrder$ = new Subject<void>();

  protected readonly rowType!: EventCancellationType;
  protected readonly noteTypes = EnumeratorName.event_cancellation_note_type;

  protected readonly eventCancellationTypes = keepLoaded({
    load: (request) => this.cancellationTypes.getAll({ ...request, options: IN_ORDER }),
    announced$: merge(
      inject(EventCancellationTypesActionsService).allEventCancellationTypesActions$,
      this.lostOrder$,
    ).pipe(debounceTime(100)),
  });

  protected readonly isRowsOrderingEnabled = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.eventCancellationType,
      policyType: 'bulkSort',
    }),
    { initialValue: false },
  );

  protected readonly headCells: TableHeadCell[] = [
    { title: 'shared/labels.name.val', isFullWidth: true, isNoWrap: true },
    { title: 'modules.events/labels.cancellation_note_type.val', isNoWrap: true },
  ];

  protected readonly actions: RowAction[] = [
    forWriters({
      title: 'shared/actions.update.val',
      action: (type) => this.executeAction(this.managementActions.updateEventCancellationType(type)),
    }),
    forWriters({
      title: 'shared/actions.delete.val',
      isDanger: true,
      action: (type) => this.executeAction(this.managementActions.deleteEventCancellationType(type)),
    }),
  ];

  /** An order that was not stored goes back to the one that is. */
  protected onDrop(rows: readonly RowOrder[]): void {
    const entries = rows.map(({ id, order }) => ({ id: Number(id), order }));
    this.executeAction(
      this.managementActions.changeEventCancellationTypesOrder(entries).pipe(finalize(() => this.lostOrder$.next())),
    );
  }
}

const forWriters = (action: RowAction): RowAction =>
  permissionTableAction<EventCancellationType, RowAction>(action, { permission: 'write' });
