import { Injectable, inject } from '@angular/core';
import {
  BehaviorSubject,
  EMPTY,
  type MonoTypeOperatorFunction,
  type Observable,
  catchError,
  combineLatest,
  map,
  merge,
  of,
  shareReplay,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { LiveChannelClientService } from '@core/live/live-channel-client.service';
import type { PrivateLiveChannel } from '@core/live/private-live-channel';
import { withoutRepeats } from '@core/live/without-repeats';
import { NewCounts } from '@core/values/new-counts';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { MembersActionsService } from '@features/members/members-actions.service';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { type NewCountsOverview, OverviewsApiService } from '@features/home/new-items/overviews-api.service';
import { MailingMessagesApiService } from '../api/mailing-messages-api.service';
import { UserOverviewsApiService } from '../api/user-overviews-api.service';

/** One question for all who count something. */
export interface NewCountsQuestion {
  /** Also for those who listen later. */
  answer$: Observable<NewCountsOverview>;
  /** Tells what has happened since; not there yet at the start. */
  channel: PrivateLiveChannel | null;
}

/** What the user has not read yet, kept up to date by the user's live channel. Nothing is asked before somebody listens. */
@Injectable()
export class UsersWsApiService {
  private readonly auth = inject(AuthService);
  private readonly liveChannels = inject(LiveChannelClientService);
  private readonly overviews = inject(OverviewsApiService);
  private readonly userOverviews = inject(UserOverviewsApiService);
  private readonly mailingMessages = inject(MailingMessagesApiService);
  private readonly members = inject(MembersActionsService);

  private readonly canReadMails$ = inject(GlobalPermissionsService).canActiveMember$({
    objectReferenceType: REFERENCE_TYPE.mailingMessage,
    permissionType: 'access',
  });

  /** Speaks with each session and each new connection, which are the times to ask for all counts again. */
  readonly usersChannel$: Observable<PrivateLiveChannel | null> = this.auth.readyCurrentSession$.pipe(
    switchMap((session) =>
      session?.user && session.club
        ? this.liveChannels.getPrivateChannel(`club.${session.club.id}.user.${session.user.id}`)
        : of(null),
    ),
    latest(),
  );

  private readonly asksForAll$ = new BehaviorSubject(false);

  /** Asked at once, with each new connection, and on request. */
  readonly newCounts$: Observable<NewCountsQuestion> = combineLatest([
    this.usersChannel$.pipe(startWith(null)),
    this.asksForAll$,
  ]).pipe(
    map(([channel, asksForAll]) => ({
      answer$: this.ifTokenIsThere(() => (asksForAll ? this.overviews.getNewCounts() : this.countUnread())).pipe(
        latest(),
      ),
      channel,
    })),
    latest(),
  );

  readonly notificationsCount$ = this.newCounts$.pipe(
    switchMap(({ answer$, channel }) => follow('.notification.counts', channel, answer$.pipe(map(notificationsOf)))),
    this.announceMembers(),
    latest(),
  );

  /** None for a member who may not read mails. */
  readonly mailingMessageCount$ = this.canReadMails$.pipe(
    switchMap((canRead) =>
      canRead
        ? this.usersChannel$.pipe(
            startWith(null),
            switchMap((channel) => follow('.mail.counts', channel, this.loadMailingMessagesCount())),
          )
        : of(countsOf(0, [])),
    ),
    latest(),
  );

  readonly totalCount$: Observable<NewCounts> = combineLatest([
    this.mailingMessageCount$,
    this.notificationsCount$,
  ]).pipe(map(([mails, notifications]) => this.sumUp(mails, notifications)));

  readonly userNotificationsCount$ = this.notificationsCount$.pipe(map(newCount), latest());
  readonly userMailingMessagesCount$ = this.mailingMessageCount$.pipe(map(newCount), latest());
  readonly userTotalCount$ = this.totalCount$.pipe(map(newCount), latest());

  readonly currentMemberNotificationsCount$ = this.ofActiveMember(this.notificationsCount$);
  readonly currentMemberMailingMessagesCount$ = this.ofActiveMember(this.mailingMessageCount$);
  readonly currentMemberTotalCount$ = combineLatest([
    this.currentMemberMailingMessagesCount$,
    this.currentMemberNotificationsCount$,
  ]).pipe(
    map(([mails, notifications]) => mails + notifications),
    latest(),
  );

  readonly seenBoardPost$ = this.usersChannel$.pipe(
    switchMap((channel) => channel?.listen('.seen.board.post') ?? EMPTY),
    latest(),
  );

  /** Asks anew, and from now on for more than the badges of the tabs need. */
  askForAll(): void {
    this.asksForAll$.next(true);
  }

  /** A login that acts for nobody yet would be logged out for asking. */
  private ifTokenIsThere<T>(load: () => Observable<T>): Observable<T> {
    return this.auth.getAccessToken().pipe(
      take(1),
      switchMap((token) => (token ? load().pipe(take(1)) : EMPTY)),
    );
  }

  /** Tells who has an unread notification more: something about them has changed. */
  private announceMembers(): MonoTypeOperatorFunction<NewCounts> {
    let known: NewCounts | undefined;
    return tap((counts) => {
      for (const { member_id: id, count } of known ? counts.new_counts_by_member : [])
        if (known && count > countOfMember(known, id)) this.members.memberNotified.next({ id });
      known = counts;
    });
  }

  private countUnread(): Observable<NewCountsOverview> {
    return this.userOverviews
      .getUserUnreadNotificationOverview()
      .pipe(map((newCounts) => ({ newCounts, teams: new Map() })));
  }

  private loadMailingMessagesCount(): Observable<NewCounts> {
    return this.ifTokenIsThere(() => this.mailingMessages.getUnseenMailingMessagesCount()).pipe(
      map((count) => countsOf(count, [{ member_id: this.activeMemberId, count }])),
    );
  }

  private ofActiveMember(counts$: Observable<NewCounts>): Observable<number> {
    return counts$.pipe(
      map((counts) => countOfMember(counts, this.activeMemberId)),
      latest(),
    );
  }

  private sumUp(mails: NewCounts, notifications: NewCounts): NewCounts {
    const members = this.auth.currentSession$.value?.members ?? [];
    return countsOf(
      mails.new_count + notifications.new_count,
      members.map(({ id }) => ({ member_id: id, count: countOfMember(notifications, id) + mails.new_count })),
    );
  }

  private get activeMemberId(): number | undefined {
    return this.auth.currentSession$.value?.active_member?.id;
  }
}

/**
 * Takes the counts from the answer, then from the events, which always carry all of them. An event is newer than an answer
 * that is still on its way. Without an answer the counts known so far stay: the next event or connection brings new ones.
 */
function follow(
  eventName: string,
  channel: PrivateLiveChannel | null,
  answer$: Observable<NewCounts>,
): Observable<NewCounts> {
  const events$ = withoutRepeats(channel?.listen(eventName) ?? EMPTY);
  return merge(
    answer$.pipe(
      catchError(() => EMPTY),
      takeUntil(events$),
    ),
    events$.pipe(map((payload) => new NewCounts(payload))),
  );
}

const notificationsOf = ({ newCounts }: NewCountsOverview) =>
  countsOf(newCounts.total_notifications ?? 0, newCounts.member_notifications ?? []);

const newCount = ({ new_count }: NewCounts) => new_count;

const countsOf = (new_count: number, new_counts_by_member: object[]) =>
  new NewCounts({ new_count, new_counts_by_member });

const countOfMember = ({ new_counts_by_member }: NewCounts, memberId: number | undefined) =>
  new_counts_by_member.find(({ member_id }) => member_id === memberId)?.count ?? 0;

/** One run for all listeners, who hear the latest value first. */
function latest<T>() {
  return shareReplay<T>({ bufferSize: 1, refCount: true });
}
