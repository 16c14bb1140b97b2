import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, map, of, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import type { ActivityLog } from '../records/activity-log';
import { ActivityLogContentComponent } from './activity-log-content.component';

/** Apart from the dialogs of whole logs, which show rows that lead here. */
@Injectable()
export class ActivityLogDetailService {
  private readonly dialogs = inject(DialogService);
  private readonly injector = inject(Injector);

  /** Speaks once the dialog stands. */
  openActivityLogDetailDialog$(activityLog: ActivityLog): Observable<void> {
    return this.dialogs
      .openDialog({
        title$: of(activityLog.label ?? ''),
        subject: activityLog.id,
        componentData: { standaloneComponent: ActivityLogContentComponent, parentInjector: this.injector },
        componentParams: { activityLog },
      })
      .pipe(
        take(1),
        map(() => undefined),
      );
  }
}
