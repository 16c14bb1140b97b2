import type { TemplateRef } from '@angular/core';
import type { Observable } from 'rxjs';
import type { TableCellDirective } from './table-templates';

/** A column of a table. */
export interface TableHeadCell {
  /** A translation key, or a template. */
  title?: string | TemplateRef<unknown>;
  isTitleAlreadyTranslated?: boolean;
  /** Translation key of a text that explains the column. */
  hint?: string;
  /** The field that the column sorts by, or several. */
  sortKey?: string | readonly string[];
  minWidth?: string;
  /** The main column: it takes the room that the others leave. On a phone it heads the row. */
  isFullWidth?: boolean;
  isNoWrap?: boolean;
  noPadding?: boolean;
  align?: 'left' | 'center' | 'right';
  /** Stays in sight while the table scrolls sideways; phones have no room for that. */
  isFixed?: boolean;
  isVisible$?: Observable<boolean>;
  /** Draws the cells of the column; without it the table's body does. */
  cellDirective?: TableCellDirective;
  /** For the columns of `TABLE_CONFIGURATION`: what to show of a row. */
  displayProperty?: string;
}

/** Several fields count as one column. */
export const sortKeyText = (sortKey: string | readonly string[]): string => [sortKey].flat().join(',');
