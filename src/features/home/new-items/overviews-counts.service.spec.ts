import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, NEVER, ReplaySubject, Subject } from 'rxjs';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';
import { PostActionsService } from '@features/team-wall/post-actions.service';
import { AuthService } from '@session/auth.service';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { OverviewCounts } from '../records/overview-counts';
import type { NewCountsOverview } from './overviews-api.service';
import { OverviewsCountsService } from './overviews-counts.service';

describe('OverviewsCountsService', () => {
  const events = () => new ReplaySubject<unknown>(1);
  const setUp = () => {
    const ofMember = {
      activeMemberNewPayment$: events(),
      activeMemberOldPayment$: events(),
      activeMemberNewEvent$: events(),
      activeMemberOldEvent$: events(),
      activeMemberNewBoardPost$: events(),
    };
    const seenBoardPost$ = events();
    const answers: Subject<NewCountsOverview>[] = [];
    const ask = (channel: object | null) => {
      answers.push(new Subject());
      return { answer$: answers.at(-1), channel };
    };
    const newCounts$ = new BehaviorSubject(ask(null));
    const connect = () => newCounts$.next(ask({}));
    const handleError = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        OverviewsCountsService,
        { provide: AuthService, useValue: new FakeAuthService({ active_member: { id: 71 } }) },
        { provide: MembersWsApiService, useValue: ofMember },
        { provide: UsersWsApiService, useValue: { seenBoardPost$, newCounts$, askForAll: connect } },
        { provide: ErrorHandler, useValue: { handleError } },
      ],
    });
    const counts = TestBed.inject(OverviewsCountsService);
    const follow = (count$ = NEVER as ReturnType<typeof counts.getActiveMemberPendingEventsCount>) => {
      const seen: number[] = [];
      count$.subscribe((count) => seen.push(count));
      return seen;
    };
    const answer = (newCounts: object, teams: [number, number][] = []) =>
      answers.at(-1)?.next({ newCounts: new OverviewCounts(newCounts), teams: new Map(teams) });
    return { ofMember, connect, seenBoardPost$, answers, answer, counts, follow, handleError };
  };

  it('asks once for all counters and moves each by its own events, never below 0', () => {
    const { ofMember, seenBoardPost$, answers, answer, counts, follow } = setUp();
    ofMember.activeMemberNewBoardPost$.next({ team_id: 5 });
    const [five, seven] = [5, 7].map((id) => follow(counts.getActiveMemberUnreadTeamBoardPostsCount(id)));
    const organizing = follow(counts.getActiveMemberPendingEventsCount('organizing'));
    const payments = follow(counts.activeMemberPendingPaymentsCount$);
    answer({ pending_payments: 2, organizing_events: 1 }, [[5, 1]]);
    // The first question was that of the badges.
    expect(answers).toHaveLength(2);

    for (const team_id of [5, 5, 6]) ofMember.activeMemberNewBoardPost$.next({ team_id });
    for (const team_id of [5, 7, 7]) seenBoardPost$.next({ team_id });
    for (const purpose of ['application', 'organizing', 'organizing']) ofMember.activeMemberOldEvent$.next({ purpose });
    ofMember.activeMemberNewPayment$.next(null);
    expect([five, seven, organizing, payments]).toEqual([[1, 2, 3, 2], [0], [1, 0], [2, 3]]);
    expect(follow(counts.getActiveMemberUnreadTeamBoardPostsCount(6))).toEqual([1]);
    TestBed.inject(PostActionsService).allTeamPostsMarkedAsRead.next(5);
    expect(five.at(-1)).toBe(0);
  });

  it('starts anew with each answer, and keeps its counts when the question fails', () => {
    const { ofMember, connect, answers, answer, counts, follow, handleError } = setUp();
    const payments = follow(counts.activeMemberPendingPaymentsCount$);
    answer({ pending_payments: 2 });
    connect();
    answers.at(-1)?.error(new Error('lost'));
    ofMember.activeMemberNewPayment$.next(null);
    counts.refresh();
    answer({ pending_payments: 9 });
    expect([payments, answers.length, handleError.mock.calls.length]).toEqual([[2, 3, 9], 4, 1]);
  });

  it('asks again for a counter that comes when live events have changed the numbers', () => {
    const { connect, answers, answer, counts, follow } = setUp();
    connect();
    answer({ pending_payments: 2 });
    const payments = follow(counts.activeMemberPendingPaymentsCount$);
    expect([payments, answers.length]).toEqual([[], 3]);
    answer({ pending_payments: 3 });
    expect(payments).toEqual([3]);
  });
});
