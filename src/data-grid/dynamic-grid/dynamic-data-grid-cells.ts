import { InjectionToken } from '@angular/core';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import type { ComponentParams, DynamicComponentData } from '@kit/dynamic-content/dynamic-component-data';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';

type ComponentParamsFactory = (row: DynamicDataViewDataItem) => ComponentParams;

/** A component of the page's own for the values of a column. */
export interface StaticContentValueComponent {
  component: DynamicComponentData;
  /** Gives the component's inputs for a row. */
  componentParamsFactory: ComponentParamsFactory;
}

/** A column of the page's own before those that the gateway describes. */
export interface AlwaysVisibleFixedCell extends StaticContentValueComponent {
  tableHeadCell: TableHeadCell;
}

/** By the keys of the columns. */
export const STATIC_CONTENT_VALUE_COMPONENT_CELLS = new InjectionToken<
  Readonly<Record<string, StaticContentValueComponent | undefined>>
>('STATIC_CONTENT_VALUE_COMPONENT_CELLS');

export const ALIAS_ALWAYS_VISIBLE_FIXED_CELLS = new InjectionToken<readonly AlwaysVisibleFixedCell[]>(
  'ALIAS_ALWAYS_VISIBLE_FIXED_CELLS',
);

/** The first of these columns that a grid shows is its main one; without them the first column is. */
export const PRIORITIZED_FULL_WIDTH_CELL_KEYS = new InjectionToken<{
  readonly prioritizedFullWidthCellKeys: readonly string[];
}>('PRIORITIZED_FULL_WIDTH_CELL_KEYS');
