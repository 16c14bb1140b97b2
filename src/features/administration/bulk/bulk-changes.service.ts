import { ErrorHandler, Injectable, NgModule, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, filter, map, of, switchMap, tap, throwError } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { ConfirmService } from '@core/platform/confirm.service';
import { ManagementMailingMessagesApiService } from '@features/inbox/api/management-mailing-messages-api.service';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { ManagementPaymentsApiService } from '@features/payments/api/management-payments-api.service';
import { MemberAccountsAnalyticsApiService } from '@features/payments/api/member-accounts-analytics-api.service';
import { ManagementTeamMembersApiService } from '@features/teams/api/management-team-members-api.service';
import { type BulkActionAnswer, changedIds } from './bulk-actions-api.service';
import type { BulkOperationRequest } from './bulk-operation-request';
import { AddToPaymentGroupBulkOperation, CreateMemberAccountTransactionsBulkOperation } from './member-bulk-operations';
import { type Standing, MemberStandingsService } from './member-standings.service';
import { BulkActionsApiModule, MembersBulkActionsApiService } from './members-bulk-actions-api.service';

const LESS_THAN_A_CENT = 0.005;

interface Change {
  ids: readonly number[];
  /** How often the request has been done. */
  times: number;
}

/**
 * Changes many members, money once, and says for how many it has worked. On a bad line the answer gets lost, and browsers
 * send the same request again: the second answer then says that nobody was left to be changed. So how the members stand
 * before and after tells for whom the request has done its work, and whether it has done it twice. Where that doesn't say it,
 * because staff may not look or others have booked meanwhile, they are asked before they repeat a booking.
 */
@Injectable()
export class BulkChangesService {
  private readonly api = inject(MembersBulkActionsApiService);
  private readonly standings = inject(MemberStandingsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly sendOnce = sendsOnce();
  /** How the members stood before an attempt whose answer got lost; null where nobody may look. */
  private readonly doubtful = new Map<string, Standing | null>();

  change(request: BulkOperationRequest): Observable<BulkActionAnswer | null> {
    const standing$ = this.standings.find(request);
    if (!standing$) return this.api.executeAction(request);
    const wish = JSON.stringify(request.inCreateFormat);
    /** Null for staff who may change, but not look. What does harm twice isn't sent while nobody can tell. */
    const look$ = standing$.pipe(
      catchError((failure: unknown) =>
        isWithoutAnswer(failure) && !isHarmlessTwice(request) ? throwError(() => failure) : of(null),
      ),
    );
    return look$.pipe(
      switchMap((now) => this.confirmRepetition(request, wish, now)),
      switchMap((before) => {
        const change$ = look$.pipe(map((now) => changeBetween(request, before, now) ?? { ids: [], times: 0 }));
        return this.sendOnce<BulkActionAnswer | null>(wish, {
          send: (configuration) =>
            this.api.send(request, configuration).pipe(switchMap((answer) => complete(answer, request, change$))),
          arrived$: change$.pipe(filter(({ ids }) => ids.length > 0)),
        }).pipe(
          tap({
            next: (answer) => {
              this.api.announce(answer);
              if (isBooking(request)) this.tellOfCopies(change$);
            },
            error: (failure: unknown) => {
              if (isWithoutAnswer(failure)) this.doubtful.set(wish, before);
              else this.doubtful.delete(wish);
            },
            complete: () => this.doubtful.delete(wish),
          }),
        );
      }),
    );
  }

  /** Gives the standing that the change is to be told from. */
  private confirmRepetition(
    request: BulkOperationRequest,
    wish: string,
    now: Standing | null,
  ): Observable<Standing | null> {
    const before = this.doubtful.get(wish);
    if (before === undefined) return of(now);
    if (changeBetween(request, before, now) || isHarmlessTwice(request)) return of(before);
    return this.confirmService
      .confirm({
        message: 'modules.members.bulk/repeat_unanswered.title',
        description: 'modules.members.bulk/repeat_unanswered.desc',
      })
      .pipe(map(() => now));
  }

  private tellOfCopies(change$: Observable<Change>): void {
    change$
      .pipe(
        filter(({ times }) => times > 1),
        switchMap(() =>
          this.confirmService.confirmWithSingleButton({
            message: 'modules.members.bulk/booked_twice.title',
            description: 'modules.members.bulk/booked_twice.desc',
            confirmMessage: 'shared/actions.close.val',
          }),
        ),
      )
      .subscribe({ error: (error: unknown) => this.errorHandler.handleError(error) });
  }
}

const isAccountBooking = (request: BulkOperationRequest): request is CreateMemberAccountTransactionsBulkOperation =>
  request instanceof CreateMemberAccountTransactionsBulkOperation;

const isBooking = (request: BulkOperationRequest): boolean =>
  request instanceof AddToPaymentGroupBulkOperation || isAccountBooking(request);

const isHarmlessTwice = (request: BulkOperationRequest): boolean =>
  !isBooking(request) || (request instanceof AddToPaymentGroupBulkOperation && request.data.skip_existing);

/**
 * Whom the answer doesn't name may have been changed by the same request when it came for the first time. Accounts are booked
 * on each time, so those that it doesn't name have got nothing.
 */
function complete(
  answer: BulkActionAnswer | null,
  request: BulkOperationRequest,
  change$: Observable<Change>,
): Observable<BulkActionAnswer | null> {
  const named = changedIds(answer);
  if (isAccountBooking(request) || named.length >= new Set(request.ids).size) return of(answer);
  return change$.pipe(
    map(({ ids }) => ({ ids: [...new Set([...named, ...ids])] })),
    catchError(() => of(answer)),
    defaultIfEmpty(answer),
  );
}

/** Null when it can't be told: others have booked something else meanwhile, or nobody may look. */
function changeBetween(request: BulkOperationRequest, before: Standing | null, now: Standing | null): Change | null {
  if (!before || !now) return null;
  const raised = [...now.counts].map(([id, count]) => ({ id, times: count - (before.counts.get(id) ?? 0) }));
  const times = Math.max(0, ...raised.map((one) => one.times));
  if (!isAccountBooking(request)) {
    return { ids: raised.filter((one) => one.times > 0).map(({ id }) => id), times };
  }
  const { amount, isOutcome } = request.data;
  const expected = raised.length * times * (amount?.value ?? 0) * (isOutcome ? -1 : 1);
  const isOurs =
    raised.every((one) => one.times === times) &&
    Math.abs((now.sum ?? 0) - (before.sum ?? 0) - expected) < LESS_THAN_A_CENT;
  return isOurs ? { ids: times ? request.ids : [], times } : null;
}

@NgModule({
  imports: [BulkActionsApiModule],
  providers: [
    BulkChangesService,
    ManagementMailingMessagesApiService,
    ManagementMembersApiService,
    ManagementPaymentsApiService,
    ManagementTeamMembersApiService,
    MemberAccountsAnalyticsApiService,
    MemberStandingsService,
  ],
})
export class BulkChangesModule {}
