import type { DataGridOptions } from '@core/query/data-grid-options';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';

/** Fixed columns that the query doesn't list, then the listed ones in its order, then all others. */
export function orderHeadCellsByVisibleCells(
  headCells: readonly TableHeadCell[],
  { visibleCells = [] }: DataGridOptions,
): TableHeadCell[] {
  const placeOf = ({ cellDirective, isFixed }: TableHeadCell): number => {
    const place = visibleCells.indexOf(cellDirective?.id ?? '');
    if (place >= 0) return place;
    return isFixed ? -1 : visibleCells.length;
  };
  return [...headCells].sort((a, b) => placeOf(a) - placeOf(b));
}
