import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import type { AlwaysVisibleFixedCell } from './dynamic-data-grid-cells';
import type { DynamicDataGridSchemaItem } from './dynamic-data-grid-schema-item';

export function createDynamicDataGridHeadCells(
  schema: readonly DynamicDataGridSchemaItem[],
  fixedCells: readonly Pick<AlwaysVisibleFixedCell, 'tableHeadCell'>[] = [],
  prioritizedFullWidthCellKeys: readonly string[] = [],
): TableHeadCell[] {
  const keys = schema.map(({ key }) => key);
  const mainKey = prioritizedFullWidthCellKeys.find((key) => keys.includes(key)) ?? keys[0];
  return [
    ...fixedCells.map(({ tableHeadCell }) => ({ ...tableHeadCell, isFixed: true })),
    ...schema.map(({ key, label, hideLabel, sortable }) => ({
      title: hideLabel ? '' : label,
      isTitleAlreadyTranslated: true,
      sortKey: sortable ? [key] : undefined,
      isNoWrap: true,
      isFixed: key === mainKey,
      isFullWidth: key === mainKey,
    })),
  ];
}
