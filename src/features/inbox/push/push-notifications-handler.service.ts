import { ErrorHandler, Injectable, type OnDestroy, inject } from '@angular/core';
import {
  type Observable,
  ReplaySubject,
  type Subscription,
  catchError,
  defer,
  filter,
  finalize,
  map,
  of,
  shareReplay,
  switchMap,
} from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { reportFailure } from '@core/errors/report-failure';
import { injectLater } from '@core/lib/inject-later';
import { NOTIFICATIONS_PAGE_IDS } from '@core/pages/notifications-pages';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { EMPTY_USER_IN_CLUB } from '@session/records/user-in-club-id';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { ScheduledActionKind } from '../records/scheduled-action';
import { ScheduledActionsService } from '../scheduled-actions/scheduled-actions.service';
import { type TappedLogin, type TappedNotification, readPushMessage } from './read-push-message';

export interface UserInClubNotification extends TappedLogin {
  /** Speaks once when the tap has been dealt with and the app doesn't start anew for it. */
  isProcessed$: ReplaySubject<void>;
}

const MAILING_MESSAGE = 3;
const OPENED_FROM_PUSH = 2;

/** Opens what a tapped push message is about, as the member it was sent to: by starting the app anew there. */
@Injectable({ providedIn: 'root' })
export class PushNotificationsHandlerService implements OnDestroy {
  private readonly selector = inject(UserInClubSelectorService);
  private readonly scheduledActions = inject(ScheduledActionsService);
  private readonly pages = inject(PagesRegisterService);
  private readonly pageLeave = inject(PageLeaveService);
  private readonly resolver = injectLater(() =>
    import('../opening/ion-notification-action-resolver.service').then((m) => m.IonNotificationActionResolverService),
  );
  private readonly errorHandler = inject(ErrorHandler);

  /** Repeats the latest tap to those who listen late, such as the start-up. */
  readonly userInClubNotifications$: Observable<UserInClubNotification> = inject(
    PushNotificationsService,
  ).actionPerformed$.pipe(
    map(readPushMessage),
    filter((tap) => tap !== null),
    map((tap) => ({ ...tap, isProcessed$: new ReplaySubject<void>(1) })),
    shareReplay(1),
  );

  private readonly processing: Subscription = this.userInClubNotifications$
    .pipe(
      switchMap((tap) =>
        this.pageLeave.confirmRestart().pipe(
          switchMap(() => this.process(tap)),
          catchError((error: unknown) => this.reset(tap, error)),
          finalize(() => {
            tap.isProcessed$.next();
            tap.isProcessed$.complete();
          }),
        ),
      ),
    )
    .subscribe();

  ngOnDestroy(): void {
    this.processing.unsubscribe();
  }

  private process({ userInClubMemberId, notificationData }: UserInClubNotification): Observable<never> {
    return this.findAddress(notificationData).pipe(
      switchMap((address) => {
        const navigateTo =
          address ?? this.pages.getRawPage(NOTIFICATIONS_PAGE_IDS.generalNotificationsIndex)?.absolutePath;
        const { id, type } = notificationData;
        // The page of a mail marks it as seen by itself.
        const isScheduled = address && id && type !== MAILING_MESSAGE;
        const scheduled$ = isScheduled
          ? this.scheduledActions.scheduleAction({
              kind: ScheduledActionKind.viewNotification,
              userInClubMemberId,
              payload: { id, source: OPENED_FROM_PUSH },
            })
          : of(undefined);
        return scheduled$.pipe(switchMap(() => this.selector.selectUserInClub(userInClubMemberId, { navigateTo })));
      }),
    );
  }

  /** Null when no page of the app fits. */
  private findAddress(notification: TappedNotification): Observable<string | null> {
    return defer(() => this.resolver()).pipe(map((resolver) => resolver.findAddress(notification)));
  }

  private reset({ userInClubMemberId, notificationData }: TappedLogin, originalError: unknown): Observable<never> {
    this.errorHandler.handleError(
      new DebugError('Processing PushNotification failed, resetting selected UserInClub.', {
        userInClubMemberId,
        notificationData,
        originalError,
      }),
    );
    return this.selector.selectUserInClub(EMPTY_USER_IN_CLUB).pipe(reportFailure(this.errorHandler));
  }
}
