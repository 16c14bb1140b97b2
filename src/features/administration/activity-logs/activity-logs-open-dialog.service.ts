import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { type LaterDialog, dialogOpener } from '@kit/dialog/dialog-opener';
import type { ActivityLog } from '../records/activity-log';
import { ActivityLogDetailService } from './activity-log-detail.service';
import type { LogAppendContent } from './notifications-log-append-content.directive';

/** Shows the history of a record to those who look after it. */
@Injectable()
export class ActivityLogsOpenDialogService {
  private readonly openLater = dialogOpener();
  private readonly details = inject(ActivityLogDetailService);

  openActivityLogDialog(objectType: number, objectId: number | string): void {
    this.open({
      title: 'modules.activity_logs/actions.show_activity_log.val',
      load: () =>
        import('./object-activity-logs-data-grid.component').then((m) => m.ObjectActivityLogsDataGridComponent),
      componentParams: { objectType, objectId },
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
      load: () =>
        import('./object-notifications-log-data-grid.component').then((m) => m.ObjectNotificationsLogDataGridComponent),
      componentParams: { objectType, objectId, appendContent, appendContentParams },
    });
  }

  openActivityLogDetailDialog$(activityLog: ActivityLog): Observable<void> {
    return this.details.openActivityLogDetailDialog$(activityLog);
  }

  private open(dialog: LaterDialog): void {
    this.openLater({ ...dialog, width: '720px' }).subscribe();
  }
}
