import { ErrorHandler, Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  defer,
  distinctUntilChanged,
  map,
  merge,
  scan,
  shareReplay,
  startWith,
  switchMap,
} from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { withoutRepeats } from '@core/live/without-repeats';
import { type NewCountsQuestion, UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';
import { PostActionsService } from '@features/team-wall/post-actions.service';
import { AuthService } from '@session/auth.service';
import type { NewCountsOverview } from './overviews-api.service';

export type PendingEventsPurpose = 'application' | 'organizing' | 'nomination';

type CountKey = 'payments' | `events ${string}` | `posts ${number}`;
type Counts = ReadonlyMap<CountKey, number>;

/**
 * What waits for the acting member: asked once, then moved by live events. All counters live together, so that a badge
 * that appears later shows the number of now.
 */
@Injectable()
export class OverviewsCountsService {
  private readonly auth = inject(AuthService);
  private readonly ofMember = inject(MembersWsApiService);
  private readonly ofUser = inject(UsersWsApiService);
  private readonly posts = inject(PostActionsService);
  private readonly errorHandler = inject(ErrorHandler);

  private readonly activeMemberId$ = this.auth.currentSession$.pipe(
    map((session) => session?.active_member?.id),
    distinctUntilChanged(),
  );

  /** The badges of the inbox ask too, and share the answers. */
  readonly newCountsOverview$: Observable<NewCountsOverview> = this.activeMemberId$.pipe(
    switchMap((id) => (id ? this.askAnew() : EMPTY)),
    switchMap(({ answer$ }) => answer$.pipe(reportFailure(this.errorHandler))),
    latest(),
  );

  private readonly counts$: Observable<Counts> = this.newCountsOverview$.pipe(
    switchMap((overview) => {
      const start = countsOf(overview);
      return withoutRepeats(this.steps()).pipe(scan(move, start), startWith(start));
    }),
    latest(),
  );

  readonly activeMemberPendingPaymentsCount$ = this.count('payments');

  getActiveMemberPendingEventsCount(purpose: PendingEventsPurpose): Observable<number> {
    return this.count(`events ${purpose}`);
  }

  getActiveMemberUnreadTeamBoardPostsCount(teamId: number): Observable<number> {
    return this.count(`posts ${teamId}`);
  }

  /** Asks again, quietly: after a pull, or when the app comes back. */
  refresh(): void {
    this.ofUser.askForAll();
  }

  private count(key: CountKey): Observable<number> {
    return this.counts$.pipe(
      map((counts) => counts.get(key) ?? 0),
      distinctUntilChanged(),
    );
  }

  private steps(): Observable<Step> {
    const { ofMember, ofUser } = this;
    const eventsKey = (payload: unknown): CountKey => `events ${read(payload, 'purpose')}`;
    const postsKey = (payload: unknown): CountKey => `posts ${Number(read(payload, 'team_id'))}`;
    return merge(
      ofMember.activeMemberNewPayment$.pipe(map((): Step => ['payments', 1])),
      ofMember.activeMemberOldPayment$.pipe(map((): Step => ['payments', -1])),
      ofMember.activeMemberNewEvent$.pipe(map((payload): Step => [eventsKey(payload), 1])),
      ofMember.activeMemberOldEvent$.pipe(map((payload): Step => [eventsKey(payload), -1])),
      ofMember.activeMemberNewBoardPost$.pipe(map((payload): Step => [postsKey(payload), 1])),
      ofUser.seenBoardPost$.pipe(map((payload): Step => [postsKey(payload), -1])),
      this.posts.allTeamPostsMarkedAsRead.pipe(map((teamId): Step => [`posts ${teamId}`, -Infinity])),
    );
  }

  private askAnew(): Observable<NewCountsQuestion> {
    return defer(() => {
      this.refresh();
      return this.ofUser.newCounts$;
    });
  }
}

/** Which count moves, and by how much. */
type Step = [key: CountKey, by: number];

const move = (counts: Counts, [key, by]: Step): Counts =>
  new Map(counts).set(key, Math.max(0, (counts.get(key) ?? 0) + by));

const read = (payload: unknown, key: string): unknown => (payload as Record<string, unknown> | null)?.[key];

function countsOf({ newCounts, teams }: NewCountsOverview): Counts {
  return new Map<CountKey, number>([
    ['payments', newCounts.pending_payments ?? 0],
    ['events application', newCounts.application_events ?? 0],
    ['events organizing', newCounts.organizing_events ?? 0],
    ['events nomination', newCounts.nomination_events ?? 0],
    ...[...teams].map(([id, count]): [CountKey, number] => [`posts ${id}`, count]),
  ]);
}

/** One run for all listeners, who hear the latest value first. */
function latest<T>() {
  return shareReplay<T>({ bufferSize: 1, refCount: true });
}
