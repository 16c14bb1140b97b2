import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, catchError, defer, map, of, take, throwIfEmpty } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { NotificationsUserViewRecordsService } from '@features/inbox/api/notifications-user-view-records.service';
import {
  type CollectLinkPayload,
  type ScheduledAction,
  ScheduledActionKind,
  type ViewNotificationPayload,
} from '@features/inbox/records/scheduled-action';
import { LinkResolverApiService } from './link-resolver-api.service';

/** Does what was left for this start. */
@Injectable()
export class ScheduledActionsResolverService {
  private readonly notifications = inject(NotificationsUserViewRecordsService);
  private readonly links = inject(LinkResolverApiService);
  private readonly errorHandler = inject(ErrorHandler);

  /** Always speaks once; a failure is only reported. */
  processScheduledAction(action: ScheduledAction): Observable<void> {
    return defer(() => this.process(action)).pipe(
      take(1),
      throwIfEmpty(),
      map(() => undefined),
      catchError((originalError: unknown) => {
        this.errorHandler.handleError(
          new DebugError('Processing scheduled action failed', { scheduledAction: action, originalError }),
        );
        return of(undefined);
      }),
    );
  }

  /** A later version of the app may have left kinds that this one doesn't know. */
  private process(action: ScheduledAction): Observable<unknown> {
    switch (action.kind) {
      case ScheduledActionKind.viewNotification:
        return this.processViewNotificationAction(action);
      case ScheduledActionKind.collectLink:
        return this.processCollectLinkAction(action);
      default:
        return of(undefined);
    }
  }

  private processViewNotificationAction({ payload }: { payload: ViewNotificationPayload }): Observable<unknown> {
    return this.notifications.userViewedNotification(payload.id, payload.source);
  }

  private processCollectLinkAction({ payload }: { payload: CollectLinkPayload }): Observable<unknown> {
    return this.links.collectValidLink(payload.linkUrl);
  }
}
