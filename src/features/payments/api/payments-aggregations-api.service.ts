import { Injectable } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { AggregationApiService } from '@core/api/aggregation-api.service';
import type { RequestConfiguration } from '@core/api/request-options';
import { castToString } from '@core/lib/cast-to-string';
import type { FilterTuple } from '@core/query/data-grid-filter';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { AGGREGATION_TRANSFORMS } from '@core/values/aggregation-transforms';
import { type TeamGroupChoice, teamGroupFilters } from '@data-grid/filters/team-group/team-group-choice';
import { getRemainingSumInCurrency } from '../records/get-remaining-sum-in-currency';
import { PaymentsAggregationBucket, createPaymentsBucketFilter } from '../records/payments-aggregation-bucket';

const byCurrency = { currency: castToString };
const { count, sum } = AGGREGATION_TRANSFORMS;
const ofAccount = (id: number): FilterTuple => [['member_account_id'], FilterOperator.EQUAL, id];
const ofMember = (id: number): FilterTuple => [['member_id'], FilterOperator.EQUAL, id];

export interface MemberBasicPaymentsStats {
  unpaidPaymentsSum: number;
  afterMaturityPaymentsSum: number;
  allPaymentsCount: number;
}

/** Counts and sums of payments. */
@Injectable()
export class PaymentsAggregationsApiService extends AggregationApiService {
  readonly endpoint = 'aggregations/payments';

  getMemberBasicPaymentsStats(
    memberId: number,
    currency: string | null | undefined,
    request?: RequestConfiguration,
  ): Observable<MemberBasicPaymentsStats> {
    const filterBy = createPaymentsBucketFilter(ofMember(memberId));
    const sums = { group_by: byCurrency, items: { amount: sum, paid_amount: sum } };
    const query = {
      allPaymentsCount: {
        filter: filterBy(PaymentsAggregationBucket.total),
        group_by: byCurrency,
        items: { amount: count },
      },
      unpaidPayments: { filter: filterBy(PaymentsAggregationBucket.unpaid), ...sums },
      afterMaturityPayments: { filter: filterBy(PaymentsAggregationBucket.due), ...sums },
    };
    return this.getAggregations(query, request).pipe(
      map((answer) => {
        const { unpaidPayments, afterMaturityPayments } = answer;
        const remaining = getRemainingSumInCurrency({ unpaidPayments, afterMaturityPayments }, currency);
        const all = answer.allPaymentsCount?.find(({ group }) => group.currency === currency);
        return {
          unpaidPaymentsSum: remaining('unpaidPayments'),
          afterMaturityPaymentsSum: remaining('afterMaturityPayments'),
          allPaymentsCount: all?.items.amount.count ?? 0,
        };
      }),
    );
  }

  /** Of all top-ups that still wait to be paid, whatever their currency. */
  getAllMemberAccountsGeneratedPaymentsStats(
    teamGroup?: { id: number } | TeamGroupChoice | null,
  ): Observable<{ allMemberAccountsGeneratedPaymentsAlCurrenciesCount: number }> {
    const isTopUp: FilterTuple = [['member_account_id'], FilterOperator.NOT_EQUAL, FilterNullValue.null];
    const filterBy = createPaymentsBucketFilter(...teamGroupFilters(teamGroup), isTopUp);
    return this.getAggregations({
      allMemberAccountsGeneratedPaymentsAlCurrenciesCount: {
        filter: filterBy(PaymentsAggregationBucket.unpaid),
        items: { amount: count },
      },
    }).pipe(
      map(({ allMemberAccountsGeneratedPaymentsAlCurrenciesCount: rows }) => ({
        allMemberAccountsGeneratedPaymentsAlCurrenciesCount: rows?.[0]?.count ?? 0,
      })),
    );
  }

  getMemberAccountGeneratedPaymentsStats(
    currency: string,
    memberAccountId: number,
  ): Observable<{ memberAccountGeneratedPaymentsSum: number }> {
    return this.getUnpaidSum(currency, ofAccount(memberAccountId)).pipe(
      map((memberAccountGeneratedPaymentsSum) => ({ memberAccountGeneratedPaymentsSum })),
    );
  }

  getMemberAccountMemberGeneratedPaymentsStats(
    currency: string,
    memberAccountId: number,
    memberId: number,
  ): Observable<{ memberAccountMemberGeneratedPaymentsSum: number }> {
    return this.getUnpaidSum(currency, ofAccount(memberAccountId), ofMember(memberId)).pipe(
      map((memberAccountMemberGeneratedPaymentsSum) => ({ memberAccountMemberGeneratedPaymentsSum })),
    );
  }

  private getUnpaidSum(currency: string, ...filters: readonly FilterTuple[]): Observable<number> {
    const name = filters.length > 1 ? 'memberAccountMemberGeneratedPaymentsSum' : 'memberAccountGeneratedPaymentsSum';
    const filter = createPaymentsBucketFilter(...filters)(PaymentsAggregationBucket.unpaid);
    return this.getAggregations({ [name]: { filter, group_by: byCurrency, items: { amount: sum } } }).pipe(
      map((answer) => getRemainingSumInCurrency(answer, currency)(name)),
    );
  }
}
