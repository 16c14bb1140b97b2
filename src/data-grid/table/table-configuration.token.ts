import { InjectionToken } from '@angular/core';
import type { TableHeadCell } from './table-head-cell';

export interface TableConfiguration {
  /** Columns that every table begins with. */
  globalPrependCells?: readonly TableHeadCell[];
}

export const TABLE_CONFIGURATION = new InjectionToken<TableConfiguration>('TABLE_CONFIGURATION');
