import { Injectable, inject } from '@angular/core';
import { type Observable, forkJoin, map, take } from 'rxjs';
import type { ReadApiService } from '@core/api/read-api.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { chunkArray } from '@core/lib/chunk-array';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementMailingMessagesApiService } from '@features/inbox/api/management-mailing-messages-api.service';
import { MailingMessageRelation } from '@features/inbox/records/mailing-message-relation';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { ManagementPaymentsApiService } from '@features/payments/api/management-payments-api.service';
import { MemberAccountsAnalyticsApiService } from '@features/payments/api/member-accounts-analytics-api.service';
import { ManagementTeamMembersApiService } from '@features/teams/api/management-team-members-api.service';
import { AuthService } from '@session/auth.service';
import type { BulkOperationRequest } from './bulk-operation-request';
import {
  AddTagsBulkOperation,
  AddToMailingMessageBulkOperation,
  AddToPaymentGroupBulkOperation,
  AddToTeamBulkOperation,
  CreateMemberAccountTransactionsBulkOperation,
  DeleteMembersBulkOperation,
  RemoveTagsBulkOperation,
  SendInvitationsBulkOperation,
} from './member-bulk-operations';

const LONGEST_LIST_OF_IDS = 200;
const RECIPIENTS = createDataGridOptions(withRelations([MailingMessageRelation.member_ids]));

/** How members stand with what a request does to them. */
export interface Standing {
  /** By member. The request raises the number of everybody whom it changes, each time that it is done. */
  counts: ReadonlyMap<number, number>;
  /** What the counted bookings come to. */
  sum?: number;
}

/** Looks up whether a bulk request has done its work, and for whom. */
@Injectable()
export class MemberStandingsService {
  private readonly members = inject(ManagementMembersApiService);
  private readonly teamMembers = inject(ManagementTeamMembersApiService);
  private readonly mailingMessages = inject(ManagementMailingMessagesApiService);
  private readonly payments = inject(ManagementPaymentsApiService);
  private readonly accounts = inject(MemberAccountsAnalyticsApiService);
  private readonly session$ = inject(AuthService).currentSession$;

  /** Undefined for requests whose work can't be looked up. */
  find(request: BulkOperationRequest): Observable<Standing> | undefined {
    const { ids } = request;
    if (!ids.length) return undefined;
    if (request instanceof CreateMemberAccountTransactionsBulkOperation) return this.findAccount(request);
    if (request instanceof AddToPaymentGroupBulkOperation) {
      const userId = this.session$.value?.user?.id;
      const isInGroup = isEqual('payment_group_id', request.data.payment_group_id);
      return this.list(this.payments, 'member_id', ids, isInGroup).pipe(
        map((payments) => payments.filter(({ created_by_user_id: author }) => !author || author === userId)),
        map((own) => count(ids, own.map(memberIdOf))),
      );
    }
    if (request instanceof AddToTeamBulkOperation) {
      return this.list(this.teamMembers, 'member_id', ids, isEqual('team_id', request.data.team_id)).pipe(
        map((roster) => count(ids, roster.map(memberIdOf))),
      );
    }
    if (request instanceof AddToMailingMessageBulkOperation) {
      const { mailing_message_id: id } = request.data;
      return this.mailingMessages.getSingle(id, { ...QUIET_REQUEST, options: RECIPIENTS }).pipe(
        take(1),
        map(({ member_ids }) => count(ids, member_ids ?? [])),
      );
    }
    if (request instanceof SendInvitationsBulkOperation) {
      return this.list(this.members, 'id', ids, withRelations(['invitations_count'])).pipe(
        map((members) => ({ counts: new Map(members.map((one) => [one.id, one.invitations_count ?? 0])) })),
      );
    }
    if (request instanceof AddTagsBulkOperation) return this.countTags(request);
    if (request instanceof RemoveTagsBulkOperation) return this.countTags(request).pipe(map(inverse));
    if (request instanceof DeleteMembersBulkOperation) {
      return this.list(this.members, 'id', ids).pipe(map((active) => inverse(count(ids, active.map(idOf)))));
    }
    return undefined;
  }

  /**
   * All members get the same, so two of them tell: what others have booked meanwhile for one of them, or that one of them has
   * left the club, shows in the difference.
   */
  private findAccount({ ids, data }: CreateMemberAccountTransactionsBulkOperation): Observable<Standing> {
    const memberAccountId = data.member_account_id ?? undefined;
    const witnesses = [...new Set([ids[0], ids[ids.length - 1]])];
    const balances = witnesses.map((memberId) =>
      this.accounts
        .getAnalytics({ memberAccountId, memberId }, QUIET_REQUEST)
        .pipe(map((accounts) => accounts.find(({ id }) => id === memberAccountId))),
    );
    return forkJoin(balances).pipe(
      map((accounts) => ({
        counts: new Map(accounts.map((account, index) => [witnesses[index], account?.transactions_count ?? 0])),
        sum: accounts.reduce((sum, account) => sum + (account?.state?.value ?? 0), 0),
      })),
    );
  }

  private countTags({ ids, data }: AddTagsBulkOperation | RemoveTagsBulkOperation): Observable<Standing> {
    return this.list(this.members, 'id', ids, withRelations(['member_tags'])).pipe(
      map((members) =>
        members.flatMap(({ id, member_tags }) =>
          (member_tags ?? []).filter((tag) => data.member_tag_ids.includes(tag.id)).map(() => id),
        ),
      ),
      map((holders) => count(ids, holders)),
    );
  }

  private list<T extends object>(
    api: ReadApiService<T>,
    column: string,
    ids: readonly number[],
    ...modifiers: DataGridModifier[]
  ): Observable<T[]> {
    const lists = chunkArray(ids, LONGEST_LIST_OF_IDS).map((chunk) => {
      const isOneOfThem = withFilter(column, FilterOperator.IN, chunk);
      const options = createDataGridOptions(isOneOfThem, withoutPagination, ...modifiers);
      return api.getAll({ ...QUIET_REQUEST, options }).pipe(take(1));
    });
    return forkJoin(lists).pipe(map((all) => all.flat()));
  }
}

const idOf = ({ id }: { id: number }): number => id;
const memberIdOf = ({ member_id }: { member_id?: number | null }): number | null | undefined => member_id;
const isEqual = (column: string, value: unknown): DataGridModifier => withFilter(column, FilterOperator.EQUAL, value);

/** How often each member is among the holders of something. */
function count(ids: readonly number[], holders: readonly (number | null | undefined)[]): Standing {
  const counts = new Map(ids.map((id) => [id, 0]));
  for (const id of holders) {
    const known = counts.get(id ?? NaN);
    if (id && known !== undefined) counts.set(id, known + 1);
  }
  return { counts };
}

/** For what the request takes away. */
const inverse = ({ counts }: Standing): Standing => ({ counts: new Map([...counts].map(([id, n]) => [id, -n])) });
