import { DataGridSorter, SortPrefix } from '@core/query/data-grid-sorter';

/** For code lists that the club has put in an order of its own. */
export const SORTED_BY_ORDER = new DataGridSorter([{ field: 'order', direction: SortPrefix.ascend }]);
