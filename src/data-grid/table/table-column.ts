import type { TableHeadCell } from './table-head-cell';

/** A column as the table shows it. */
export interface TableColumn {
  /** None for the narrow columns of the table's own. */
  cell?: TableHeadCell;
  /** Already translated. In a narrow table it stands beside the value. */
  label: string;
  /** A narrow table puts the main value on top of the others, and what leads the row, such as a check box, beside both. */
  role: 'lead' | 'main' | 'value';
}

export const OWN_COLUMN: TableColumn = { label: '', role: 'lead' };

export function toTableColumns(cells: readonly TableHeadCell[], translate: (key: string) => string): TableColumn[] {
  const labels = cells.map(({ title, isTitleAlreadyTranslated }) => {
    if (!title || typeof title !== 'string') return '';
    return isTitleAlreadyTranslated ? title : translate(title);
  });
  const firstTitled = labels.findIndex(Boolean);
  const fullWidth = cells.findIndex((cell) => cell.isFullWidth);
  const main = fullWidth < 0 ? firstTitled : fullWidth;
  return cells.map((cell, index) => {
    const role = index === main ? 'main' : index < firstTitled ? 'lead' : 'value';
    return { cell, label: labels[index], role };
  });
}
