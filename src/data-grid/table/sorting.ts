import { SortDirection } from '@core/query/data-grid-sorter';
import { type TableHeadCell, sortKeyText } from './table-head-cell';

/** Directions by the text of the columns' sort keys. */
export type SortOrders = Readonly<Record<string, `${SortDirection}` | null>>;

export interface SortChange {
  /** The column's `sortKey` as given. */
  field: string | readonly string[];
  direction: SortDirection | null;
}

export function directionOf({ sortKey }: TableHeadCell, orders: SortOrders): `${SortDirection}` | null {
  return (sortKey && orders[sortKeyText(sortKey)]) || null;
}

/** Up, down, not at all, and up again. */
export function nextDirection(direction: `${SortDirection}` | null): SortDirection | null {
  if (direction === SortDirection.ascend) return SortDirection.descend;
  return direction === SortDirection.descend ? null : SortDirection.ascend;
}

/** What a click on a column changes: its own direction and, in tables that sort by one column, that of the others. */
export function sortChangesOf(
  clicked: TableHeadCell,
  cells: readonly TableHeadCell[],
  orders: SortOrders,
  isSingle: boolean,
): SortChange[] {
  if (!clicked.sortKey) return [];
  const others = isSingle ? cells.filter((cell) => cell !== clicked && directionOf(cell, orders)) : [];
  return [
    { field: clicked.sortKey, direction: nextDirection(directionOf(clicked, orders)) },
    ...others.flatMap(({ sortKey }) => (sortKey ? [{ field: sortKey, direction: null }] : [])),
  ];
}
