import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, NEVER, ReplaySubject, Subject } from 'rxjs';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';
import { PostActionsService } from '@features/team-wall/post-actions.service';
import { AuthService } from '@session/auth.service';
import { CurrentSession } from '@session/records/current-session';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { OverviewCounts } from '../records/overview-counts';
import { type NewCountsOverview, OverviewsApiService } from './overviews-api.service';
import { OverviewsCountsService } from './overviews-counts.service';

describe('OverviewsCountsService', () => {
  const events = () => new ReplaySubject<unknown>(1);
  const setUp = () => {
    vi.useFakeTimers();
    const auth = new FakeAuthService({ active_member: { id: 71 } });
    const ofMember = {
      activeMemberChannel$: new BehaviorSubject({}),
      activeMemberNewPayment$: events(),
      activeMemberOldPayment$: events(),
      activeMemberNewEvent$: events(),
      activeMemberOldEvent$: events(),
      activeMemberNewBoardPost$: events(),
    };
    const seenBoardPost$ = events();
    const answers: Subject<NewCountsOverview>[] = [];
    const getNewCounts = () => {
      const answer$ = new Subject<NewCountsOverview>();
      answers.push(answer$);
      return answer$;
    };
    const handleError = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        OverviewsCountsService,
        { provide: AuthService, useValue: auth },
        { provide: OverviewsApiService, useValue: { getNewCounts } },
        { provide: MembersWsApiService, useValue: ofMember },
        { provide: UsersWsApiService, useValue: { seenBoardPost$ } },
        { provide: ErrorHandler, useValue: { handleError } },
      ],
    });
    const counts = TestBed.inject(OverviewsCountsService);
    const follow = (count$ = NEVER as ReturnType<typeof counts.getActiveMemberPendingEventsCount>) => {
      const seen: number[] = [];
      count$.subscribe((count) => seen.push(count));
      vi.runAllTimers();
      return seen;
    };
    const answer = (newCounts: object, teams: [number, number][] = []) =>
      answers.at(-1)?.next({ newCounts: new OverviewCounts(newCounts), teams: new Map(teams) });
    return { auth, ofMember, seenBoardPost$, answers, answer, counts, follow, handleError };
  };

  afterEach(() => vi.useRealTimers());

  it('asks once for all counters and moves each by its own events, never below 0', () => {
    const { ofMember, seenBoardPost$, answers, answer, counts, follow } = setUp();
    ofMember.activeMemberNewBoardPost$.next({ team_id: 5 });
    const [five, seven] = [5, 7].map((id) => follow(counts.getActiveMemberUnreadTeamBoardPostsCount(id)));
    const organizing = follow(counts.getActiveMemberPendingEventsCount('organizing'));
    const payments = follow(counts.activeMemberPendingPaymentsCount$);
    answer({ pending_payments: 2, organizing_events: 1 }, [[5, 1]]);
    expect(answers).toHaveLength(1);

    for (const team_id of [5, 5, 6]) ofMember.activeMemberNewBoardPost$.next({ team_id });
    for (const team_id of [5, 7, 7]) seenBoardPost$.next({ team_id });
    for (const purpose of ['application', 'organizing', 'organizing']) ofMember.activeMemberOldEvent$.next({ purpose });
    ofMember.activeMemberNewPayment$.next(null);
    expect([five, seven, organizing, payments]).toEqual([[1, 2, 3, 2], [0], [1, 0], [2, 3]]);
    expect(follow(counts.getActiveMemberUnreadTeamBoardPostsCount(6))).toEqual([1]);
    TestBed.inject(PostActionsService).allTeamPostsMarkedAsRead.next(5);
    expect(five.at(-1)).toBe(0);
  });

  it('starts anew with each connection and each member, and keeps its counts when the question fails', () => {
    const { auth, ofMember, answers, answer, counts, follow, handleError } = setUp();
    const payments = follow(counts.activeMemberPendingPaymentsCount$);
    answer({ pending_payments: 2 });
    ofMember.activeMemberChannel$.next({});
    vi.runAllTimers();
    answers.at(-1)?.error(new Error('lost'));
    ofMember.activeMemberNewPayment$.next(null);
    counts.refresh();
    vi.runAllTimers();
    answer({ pending_payments: 9 });
    auth.currentSession$.next(new CurrentSession({ active_member: { id: 71 } }));
    auth.currentSession$.next(new CurrentSession({ active_member: { id: 72 } }));
    vi.runAllTimers();
    answer({});
    expect([payments, answers.length, handleError.mock.calls.length]).toEqual([[2, 3, 9, 0], 4, 1]);
  });
});
