import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { DataGridComponent } from '@data-grid/grid/data-grid.component';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { IconComponent } from '@kit/icon/icon.component';
import { LinkComponent } from '@kit/link/link.component';
import { ManagementActivityLogsApiService } from '../api/management-activity-logs-api.service';
import { type ActivityLog, ActivityLogType } from '../records/activity-log';
import { ActivityLogField } from '../records/activity-log-field';
import { ActivityLogDetailService } from './activity-log-detail.service';
import { ACTIVITY_LOGS_MODULE_CONFIGURATION, ActivityLogsViewMode } from './activity-logs-module-configuration.token';
import { LogFailureComponent } from './log-failure.component';
import { loadLogPages } from './log-page';
import {
  type LogAppendContent,
  ObjectNotificationsLogAppendContentDirective,
} from './notifications-log-append-content.directive';

/** The messages that were sent about one record, in the app and by e-mail. */
@Component({
  selector: 'qor-object-notifications-log-data-grid',
  imports: [
    DataGridComponent,
    FancyDatePipe,
    IconComponent,
    LinkComponent,
    LogFailureComponent,
    ObjectNotificationsLogAppendContentDirective,
    TableBodyDirective,
    TranslocoPipe,
  ],
  template: `
    <qor-data-grid
      [data]="log.entries()"
      [dataGridOptions]="log.options()"
      [emptyDataMessage]="log.hasFailed() ? failure : null"
      [headCells]="headCells"
      [isLoading]="log.isLoading()"
      [useSimplePaginator]="true"
      (dataGridOptionsChange)="log.ask($event)"
    >
      <ng-template let-entry qorTableBody [typeDef]="entryType">
        <td>
          @let isEmail = entry.type === types.emailNotification;
          <qor-icon
            role="img"
            width="16px"
            [attr.aria-label]="
              (isEmail
                ? 'modules.activity_logs/labels.email_notification.val'
                : 'modules.activity_logs/labels.classic_notification.val'
              ) | transloco
            "
            [icon]="isEmail ? 'e-mailing' : 'app-notification-not-active'"
          />
        </td>
        <td>
          @if (isExtended() && entry.meta) {
            <qor-link [useClubColors]="true" (click)="openDetail(entry)">{{ entry.title }}</qor-link>
          } @else {
            {{ entry.title }}
          }
        </td>
        <td>{{ entry.created_at | fancyDate: 'systemDateTime' }}</td>
      </ng-template>
    </qor-data-grid>
    <ng-template #failure><qor-log-failure (tryAgain)="log.tryAgain()" /></ng-template>

    @if (appendContent(); as content) {
      <ng-container
        *qorObjectNotificationsLogAppendContent="
          content.component;
          module: content.module;
          injector: content.parentInjector;
          params: appendContentParams()
        "
      />
    }
  `,
  styles: ':host { display: block; min-height: 100%; background: var(--ion-background-color); }',
})
export class ObjectNotificationsLogDataGridComponent {
  private readonly details = inject(ActivityLogDetailService);
  private readonly api = inject(ManagementActivityLogsApiService);

  readonly objectType = input<number | null>();
  readonly objectId = input<number | string | null>();
  readonly appendContent = input<LogAppendContent | null>();
  readonly appendContentParams = input<Readonly<Record<string, unknown>> | null>();

  protected readonly entryType!: ActivityLog;
  protected readonly types = ActivityLogType;
  protected readonly headCells: readonly TableHeadCell[] = [
    { title: '' },
    { title: 'modules.activity_logs/labels.action_type.val', isNoWrap: true, isFullWidth: true },
    { title: 'shared/labels.date.val' },
  ];
  protected readonly log = loadLogPages((options) => this.api.getAllWithMeta(options));
  private readonly viewMode = toSignal(inject(ACTIVITY_LOGS_MODULE_CONFIGURATION).viewMode$);
  protected readonly isExtended = computed(() => this.viewMode() === ActivityLogsViewMode.extended);

  constructor() {
    effect(() => {
      const [objectType, objectId] = [this.objectType(), this.objectId()];
      if (!objectType || !objectId) return;
      const { notification, emailNotification } = ActivityLogType;
      const query = createDataGridOptions(
        sortByCreatedDesc,
        withPagination(),
        withFilter(ActivityLogField.object_type, FilterOperator.EQUAL, objectType),
        withFilter(ActivityLogField.model_id, FilterOperator.EQUAL, objectId),
        withFilter(ActivityLogField.type, FilterOperator.IN, [notification, emailNotification]),
      );
      untracked(() => this.log.ask(query));
    });
  }

  protected openDetail(entry: ActivityLog): void {
    this.details.openActivityLogDetailDialog$(entry).subscribe();
  }
}
