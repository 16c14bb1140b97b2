import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilterItem, withPagination, withRelations } from '@core/query/data-grid-modifiers';
import type { DataGridFilterItem } from '@core/query/data-grid-filter-item';
import { DataGridComponent } from '@data-grid/grid/data-grid.component';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { EnumeratorValueComponent } from '@features/enumerators/elements/enumerator-value.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { LinkComponent } from '@kit/link/link.component';
import { ActivityLogsApiService } from '../api/activity-logs-api.service';
import { ManagementActivityLogsApiService } from '../api/management-activity-logs-api.service';
import type { ActivityLog } from '../records/activity-log';
import { ActivityLogField, ActivityLogRelation } from '../records/activity-log-field';
import { ActivityLogDetailService } from './activity-log-detail.service';
import {
  ACTIVITY_LOGS_MODULE_CONFIGURATION,
  ActivityLogsEndpointType,
  ActivityLogsViewMode,
} from './activity-logs-module-configuration.token';
import { LogFailureComponent } from './log-failure.component';
import { loadLogPages } from './log-page';

const EXTENDED_CELLS: readonly TableHeadCell[] = [
  { title: 'shared/labels.id.val', sortKey: ActivityLogField.id },
  { title: 'modules.activity_logs/labels.object_type.val' },
];
const CELLS: readonly TableHeadCell[] = [
  { title: 'modules.activity_logs/labels.action_type.val', isFullWidth: true },
  { title: 'shared/labels.date.val', sortKey: ActivityLogField.created_at },
  { title: 'shared/labels.user.val' },
];

/** The entries of the log that the filters let through, the newest first. */
@Component({
  selector: 'qor-activity-log-data-grid',
  imports: [
    DataGridComponent,
    EnumeratorValueComponent,
    FancyDatePipe,
    ItemTextComponent,
    LinkComponent,
    LogFailureComponent,
    TableBodyDirective,
  ],
  template: `
    <qor-data-grid
      [data]="log.entries()"
      [dataGridOptions]="log.options()"
      [emptyDataMessage]="log.hasFailed() ? failure : null"
      [headCells]="headCells()"
      [isLoading]="log.isLoading()"
      (dataGridOptionsChange)="log.ask($event)"
    >
      <ng-template let-entry qorTableBody [typeDef]="entryType">
        @if (isExtended()) {
          <td>{{ entry.id }}</td>
          <td>
            <qor-enumerator-value enumeratorName="model_type" enumeratorType="number" [value]="entry.object_type" />
            @if (entry.model_id) {
              <qor-item-text size="subtitle">{{ entry.model_id }}</qor-item-text>
            }
          </td>
        }
        <td>
          @if (isExtended() && entry.meta) {
            <qor-link [useClubColors]="true" (click)="openDetail(entry)">{{ entry.label }}</qor-link>
          } @else {
            {{ entry.label }}
          }
          @if (entry.title) {
            <qor-item-text size="subtitle">{{ entry.title }}</qor-item-text>
          }
        </td>
        <td>{{ entry.created_at | fancyDate: 'systemDateTime' }}</td>
        <td>
          @if (entry.user; as user) {
            {{ user.full_name }}
            @if (isExtended()) {
              ({{ user.id }})
            }
            <qor-item-text size="subtitle">{{ user.email }}</qor-item-text>
          }
        </td>
      </ng-template>
    </qor-data-grid>
    <ng-template #failure><qor-log-failure (tryAgain)="log.tryAgain()" /></ng-template>
  `,
  styles: ':host { display: block; min-height: 100%; background: var(--ion-background-color); }',
})
export class ActivityLogDataGridComponent {
  private readonly configuration = inject(ACTIVITY_LOGS_MODULE_CONFIGURATION);
  private readonly details = inject(ActivityLogDetailService);
  private readonly api =
    this.configuration.endpointType === ActivityLogsEndpointType.management
      ? inject(ManagementActivityLogsApiService)
      : inject(ActivityLogsApiService);

  /** Without any nothing is asked for. */
  readonly filterItems = input<readonly DataGridFilterItem[]>([]);

  protected readonly entryType!: ActivityLog;
  protected readonly log = loadLogPages((options) => this.api.getAllWithMeta(options));
  private readonly viewMode = toSignal(this.configuration.viewMode$);
  protected readonly isExtended = computed(() => this.viewMode() === ActivityLogsViewMode.extended);
  protected readonly headCells = computed(() => (this.isExtended() ? [...EXTENDED_CELLS, ...CELLS] : CELLS));

  constructor() {
    effect(() => {
      const filters = this.filterItems().map(withFilterItem);
      if (!filters.length) return;
      const query = createDataGridOptions(
        withPagination(),
        withRelations([ActivityLogRelation.user]),
        sortByCreatedDesc,
        ...filters,
      );
      untracked(() => this.log.ask(query));
    });
  }

  protected openDetail(entry: ActivityLog): void {
    this.details.openActivityLogDetailDialog$(entry).subscribe();
  }
}
