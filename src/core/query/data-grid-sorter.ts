export enum SortDirection {
  ascend = 'ascend',
  descend = 'descend',
}

/** What stands before a field's name on the wire. */
export enum SortPrefix {
  descend = '-',
  ascend = '',
}

export interface SortItem {
  field: string;
  direction: SortPrefix;
}

/** One item a field; the one added last sorts first. */
export class DataGridSorter {
  items: SortItem[] = [];

  constructor(items: readonly SortItem[] = []) {
    for (const { field, direction } of items) this.updateItem(field, direction);
  }

  static createFromJSON(sorts: readonly string[]): DataGridSorter {
    const sorter = new DataGridSorter();
    for (const sort of [...sorts].reverse()) {
      const isDescending = sort.startsWith(SortPrefix.descend);
      sorter.updateItem(isDescending ? sort.slice(1) : sort, isDescending ? SortPrefix.descend : SortPrefix.ascend);
    }
    return sorter;
  }

  /** As the gateway reads it: the item added last comes first. */
  get sorterData(): string[] {
    return this.items.map(({ field, direction }) => direction + field).reverse();
  }

  toJSON(): string {
    return this.sorterData.join(',');
  }

  /** Without a direction the field no longer sorts. */
  resolveItem(field: string, direction?: SortDirection | `${SortDirection}` | '' | null): void {
    if (direction) this.updateItem(field, SortPrefix[direction]);
    else this.removeItem(field);
  }

  updateItem(field: string, direction: SortPrefix): void {
    const known = this.items.find((item) => item.field === field);
    if (known) known.direction = direction;
    else this.items.push({ field, direction });
  }

  sortOnlyBy(field: string, direction: SortPrefix): void {
    this.items = [{ field, direction }];
  }

  removeItem(field: string): void {
    this.items = this.items.filter((item) => item.field !== field);
  }

  hasItem(field: string): boolean {
    return this.items.some((item) => item.field === field);
  }

  getItemSortDirection(field: string | readonly string[]): SortDirection | null {
    const name = typeof field === 'string' ? field : field[0];
    const item = this.items.find((candidate) => candidate.field === name);
    if (!item) return null;
    return item.direction === SortPrefix.descend ? SortDirection.descend : SortDirection.ascend;
  }
}
