import type { DataGridFilterItem } from '@core/query/data-grid-filter-item';
import type { DataGridOptions } from '@core/query/data-grid-options';
import {
  type AggregationFragmentDataGridStatistic,
  type DataGridStatistic,
  isAggregationFragmentDataGridStatistic,
} from './data-grid-statistic';

/** The figures whose filters the query has; when it has none of them, the figure for all rows. */
export function findActiveStatistics(
  statistics: readonly DataGridStatistic[],
  options: DataGridOptions | null | undefined,
): readonly DataGridStatistic[] {
  if (!options) return [];
  const figures = statistics.filter(isAggregationFragmentDataGridStatistic);
  const active = figures.filter((figure) => filtersOf(figure).length && filtersOf(figure).every(isIn(options)));
  return active.length ? active : figures.filter((figure) => !filtersOf(figure).length).slice(-1);
}

const filtersOf = ({ aggregation }: AggregationFragmentDataGridStatistic) => aggregation.filter.filters;

const isIn =
  ({ filter }: DataGridOptions) =>
  (item: DataGridFilterItem): boolean =>
    JSON.stringify(filter.findFilterByColumns(item.fields)?.inJSON) === JSON.stringify(item.inJSON);
