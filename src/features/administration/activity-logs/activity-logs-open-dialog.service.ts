import { Injectable, Injector, type Type, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, from, switchMap, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import type { ActivityLog } from '../records/activity-log';
import { ActivityLogDetailService } from './activity-log-detail.service';
import type { LogAppendContent } from './notifications-log-append-content.directive';

interface LogDialog {
  title: string;
  content: () => Promise<Type<unknown>>;
  params: Readonly<Record<string, unknown>>;
}

/** Shows the history of a record to those who look after it. */
@Injectable()
export class ActivityLogsOpenDialogService {
  private readonly dialogs = inject(DialogService);
  private readonly details = inject(ActivityLogDetailService);
  private readonly injector = inject(Injector);
  private readonly translations = inject(TranslocoService);

  openActivityLogDialog(objectType: number, objectId: number | string): void {
    this.open({
      title: 'modules.activity_logs/actions.show_activity_log.val',
      content: () =>
        import('./object-activity-logs-data-grid.component').then((m) => m.ObjectActivityLogsDataGridComponent),
      params: { objectType, objectId },
    });
  }

  openNotificationsLogDialog(
    objectType: number,
    objectId: number | string,
    appendContent?: LogAppendContent,
    appendContentParams?: Readonly<Record<string, unknown>>,
  ): void {
    this.open({
      title: 'modules.activity_logs/actions.show_notifications_log.val',
      content: () =>
        import('./object-notifications-log-data-grid.component').then((m) => m.ObjectNotificationsLogDataGridComponent),
      params: { objectType, objectId, appendContent, appendContentParams },
    });
  }

  openActivityLogDetailDialog$(activityLog: ActivityLog): Observable<void> {
    return this.details.openActivityLogDetailDialog$(activityLog);
  }

  private open({ title, content, params }: LogDialog): void {
    from(content())
      .pipe(
        switchMap((standaloneComponent) =>
          this.dialogs.openDialog({
            title$: this.translations.selectTranslate(title),
            componentData: { standaloneComponent, parentInjector: this.injector },
            componentParams: params,
            width: '720px',
          }),
        ),
        take(1),
      )
      .subscribe();
  }
}
