import type { Observable } from 'rxjs';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { DataGridOptions } from '@core/query/data-grid-options';

/** A figure that counts a part of the rows, and shows only these when it is chosen. */
export interface AggregationFragmentDataGridStatistic {
  /** The part of the page's address that stands for the figure. */
  fragmentAndAggregationId: string;
  /** Chooses the rows; without entries it means all of them. */
  aggregation: { filter: DataGridFilter };
  aggregationValue: string | number;
  /** Counts as chosen while the address names none. */
  isDefault?: boolean;
  title$: Observable<string>;
}

export interface CustomDataGridStatistic {
  value$: Observable<string | number | null | undefined>;
  title$: Observable<string>;
  action?: () => void;
}

export type DataGridStatistic = AggregationFragmentDataGridStatistic | CustomDataGridStatistic;

/** The figures above a grid, for its query. */
export type DataGridStatisticsFn = (options: DataGridOptions | undefined) => Observable<readonly DataGridStatistic[]>;

export function isAggregationFragmentDataGridStatistic(
  statistic: DataGridStatistic,
): statistic is AggregationFragmentDataGridStatistic {
  return 'fragmentAndAggregationId' in statistic && !!statistic.fragmentAndAggregationId;
}
