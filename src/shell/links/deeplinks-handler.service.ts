import { ErrorHandler, Injectable, type OnDestroy, inject } from '@angular/core';
import {
  type Observable,
  ReplaySubject,
  type Subscription,
  catchError,
  defer,
  finalize,
  map,
  of,
  shareReplay,
  switchMap,
} from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { reportFailure } from '@core/errors/report-failure';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { ScheduledActionKind } from '@features/inbox/records/scheduled-action';
import { ScheduledActionsService } from '@features/inbox/scheduled-actions/scheduled-actions.service';
import { EMPTY_USER_IN_CLUB, type UserInClubReference } from '@session/records/user-in-club-id';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { type DeeplinkOpen, DeeplinksService } from './deeplinks.service';
import { parseShortLinkPath } from './parse-short-link-path';
import { resolveShortLinkRoute } from './resolve-short-link-route';
import { SHORT_LINK_ACTION_ROUTES, SHORT_LINK_LOGINLESS_ACTIONS } from './short-link-action';
import type { ShortLinkData } from './short-link-data';

export interface DeeplinkAction extends Partial<DeeplinkOpen> {
  /** Null when the link can't be read; `error` says why. */
  data: ShortLinkData | null;
  error: unknown;
  /** Speaks once when the link has been dealt with and the app doesn't start anew for it. */
  isProcessed$: ReplaySubject<void>;
}

/** Opens the page that a link names as the member that it names: by starting the app anew there. */
@Injectable({ providedIn: 'root' })
export class DeeplinksHandlerService implements OnDestroy {
  private readonly deeplinks = inject(DeeplinksService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly selector = inject(UserInClubSelectorService);
  private readonly scheduledActions = inject(ScheduledActionsService);
  private readonly pageLeave = inject(PageLeaveService);
  private readonly errorHandler = inject(ErrorHandler);

  /** Repeats the latest link to those who listen late, such as the start-up. */
  readonly deeplinkActions$ = this.deeplinks.deeplinkOpen$.pipe(map(readLink), shareReplay(1));

  private readonly processing: Subscription = this.observeDeeplinkActions();

  ngOnDestroy(): void {
    this.processing.unsubscribe();
  }

  /** The login that the link names, stored or not; without a user, the only login of its club. */
  createUserInClubMemberId(data: ShortLinkData): Observable<UserInClubReference> {
    const { clubUUID, clubId, userId, memberId } = data;
    if (userId) return of({ clubUUID, userId, memberId, clubId });

    return this.usersInClubs.getStoredUsersInClubs$().pipe(
      map((logins) => {
        const [login, ...others] = logins.filter(({ club }) => club.uuid === clubUUID);
        if (login && !others.length) return login.userInClubMemberId;
        const found = login ? 'multiple clubs' : 'no club';
        throw new DebugError(`Deeplink action failed. Missing userId and ${found} with matching UUID found.`, {
          deeplinkUserInClubMemberId: { clubUUID, userId, memberId, clubId },
          linkValue: data,
        });
      }),
    );
  }

  /** A newer link takes over from one that is still being dealt with. */
  private observeDeeplinkActions(): Subscription {
    return this.deeplinkActions$
      .pipe(
        switchMap((action) =>
          this.pageLeave.confirmRestart().pipe(
            switchMap(() => this.process(action)),
            catchError((error: unknown) => this.reset(error)),
            finalize(() => {
              action.isProcessed$.next();
              action.isProcessed$.complete();
            }),
          ),
        ),
      )
      .subscribe();
  }

  private process({ data, error, scheme, url = '' }: DeeplinkAction): Observable<never> {
    return defer(() => {
      if (error) throw new DebugError('Deeplink action errored', { originalError: error });
      if (!data) throw new DebugError('Deeplink action has no data');

      const navigateTo = resolveShortLinkRoute(data.action);
      if (SHORT_LINK_LOGINLESS_ACTIONS.includes(data.action.id)) {
        return this.selector.selectUserInClub(EMPTY_USER_IN_CLUB, { navigateTo });
      }
      return this.createUserInClubMemberId(data).pipe(
        switchMap((login) => {
          const isReported$ = scheme === 'https' ? this.scheduleLinkReport(login, url) : of(undefined);
          return isReported$.pipe(switchMap(() => this.selector.selectUserInClub(login, { navigateTo })));
        }),
      );
    });
  }

  private scheduleLinkReport(userInClubMemberId: UserInClubReference, linkUrl: string): Observable<void> {
    return this.scheduledActions.scheduleAction({
      kind: ScheduledActionKind.collectLink,
      userInClubMemberId,
      payload: { linkUrl },
    });
  }

  private reset(error: unknown): Observable<never> {
    this.errorHandler.handleError(
      new DebugError('Processing deeplink failed, resetting selected UserInClub.', {
        ...(error instanceof DebugError && (error.extra as object)),
        originalError: error,
      }),
    );
    return this.selector.selectUserInClub(EMPTY_USER_IN_CLUB).pipe(reportFailure(this.errorHandler));
  }
}

function readLink({ url, scheme }: DeeplinkOpen): DeeplinkAction {
  const isProcessed$ = new ReplaySubject<void>(1);
  try {
    const data = parseShortLinkPath(new URL(url).pathname, SHORT_LINK_ACTION_ROUTES);
    return { data, url, scheme, error: null, isProcessed$ };
  } catch (error) {
    return { data: null, error, isProcessed$ };
  }
}
