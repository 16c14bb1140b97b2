import { DataGridOptions } from '@core/query/data-grid-options';
import { DataGridPaginator } from '@core/query/data-grid-paginator';
import type { StoredViewData } from '@data-grid/views/records/stored-data-view';

export interface ViewComparison {
  /** What the grid shows while the user has changed nothing. */
  baseline?: DataGridOptions | null;
  current: DataGridOptions;
  previous?: DataGridOptions | null;
  fragment?: string | null;
  ignoreDefaultFilters?: boolean;
}

/** What the phone remembers of a grid's query. What is left out stays as it was stored. */
export function describeViewState(comparison: ViewComparison): StoredViewData {
  const { baseline, current, previous, fragment = null, ignoreDefaultFilters } = comparison;
  const place = {
    paginatorData: current.paginator.urlPaginatorData,
    fulltextSearch: current.fulltextSearchKeyword || null,
    fragment,
  };
  if (DataGridOptions.areOptionsSame(current, baseline)) return { ...place, localViewData: null };
  const localViewData = current.getInDataViewJSON({ removeDefaultFilters: ignoreDefaultFilters });
  return DataGridOptions.areOptionsSame(current, previous) ? { ...place, localViewData } : { localViewData, fragment };
}

/** Whether there is something to go back from. */
export function isViewChanged({ baseline, current, ignoreDefaultFilters }: ViewComparison): boolean {
  if (!baseline) return !!current.fulltextSearchKeyword || current.filter.hasActiveFilter;
  return (
    !DataGridPaginator.arePaginatorsSame(baseline.paginator, current.paginator) ||
    (baseline.fulltextSearchKeyword ?? '') !== (current.fulltextSearchKeyword ?? '') ||
    !DataGridOptions.areOptionsSame(baseline, current, { removeDefaultFilters: ignoreDefaultFilters })
  );
}
