import { addDays } from 'date-fns/addDays';
import { formatWireDate } from '@core/lib/format-wire-date';
import { DataGridFilter, type FilterTuple } from '@core/query/data-grid-filter';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';

/** The presets by which payments are listed and counted. */
export enum PaymentsAggregationBucket {
  total = 'total',
  unpaid = 'unpaid',
  due = 'due',
  latest = 'latest',
  forecast = 'forecast',
  unassigned = 'unassigned',
  cancelled = 'cancelled',
  discounted = 'discounted',
  uncollectible = 'uncollectible',
}

const LATEST_DAYS = 30;
const FORECAST_DAYS = 14;

/** Base entries first; where the bucket names the same fields and operator, the bucket's entry holds. */
export function createPaymentsBucketFilter(
  ...baseEntries: readonly FilterTuple[]
): (bucket: PaymentsAggregationBucket) => DataGridFilter {
  return (bucket) => DataGridFilter.create(...baseEntries, ...entriesOf(bucket, new Date()));
}

const isNull = (field: string): FilterTuple => [[field], FilterOperator.EQUAL, FilterNullValue.null];
const isSet = (field: string): FilterTuple => [[field], FilterOperator.NOT_EQUAL, FilterNullValue.null];

function entriesOf(bucket: PaymentsAggregationBucket, now: Date): FilterTuple[] {
  const day = (distance: number): string => formatWireDate(addDays(now, distance));
  const isNotCancelled = isNull('cancelled_at');
  const isCollectible = [isNotCancelled, isNull('uncollectible_at')];
  switch (bucket) {
    case PaymentsAggregationBucket.unpaid:
      return [isNull('paid_at'), ...isCollectible];
    case PaymentsAggregationBucket.due:
      return [isNull('paid_at'), [['maturity_at'], FilterOperator.LESS_THAN, day(0)], ...isCollectible];
    case PaymentsAggregationBucket.latest:
      return [[['paid_at'], FilterOperator.GREATER_THAN_EQUAL, day(-LATEST_DAYS)], ...isCollectible];
    case PaymentsAggregationBucket.forecast:
      return [
        isNull('paid_at'),
        [['maturity_at'], FilterOperator.LESS_THAN_EQUAL, day(FORECAST_DAYS)],
        [['maturity_at'], FilterOperator.GREATER_THAN_EQUAL, day(0)],
        ...isCollectible,
      ];
    case PaymentsAggregationBucket.unassigned:
      return [isNull('member_id'), isNull('payer_name'), ...isCollectible];
    case PaymentsAggregationBucket.discounted:
      return [[['discount_amount'], FilterOperator.GREATER_THAN, 0], ...isCollectible];
    case PaymentsAggregationBucket.cancelled:
      return [isSet('cancelled_at')];
    case PaymentsAggregationBucket.uncollectible:
      return [isSet('uncollectible_at')];
    default:
      return [isNotCancelled];
  }
}
