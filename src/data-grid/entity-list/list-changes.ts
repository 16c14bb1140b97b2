import type { EntityClass } from '@core/lib/nested-factory';

/** What an endless list has to know of a record. */
export interface ListedRecord {
  id?: number | string | null;
}

interface ChangedItems<T> {
  items: readonly { item: T }[];
}

/** Records that were created elsewhere in the app. */
export interface CreatedItemsChange<T> extends ChangedItems<T> {
  /** Without it a record that the list already shows appears twice. */
  ignoreAlreadyExistingItems?: boolean;
  /** More may have come than these. When the list shows none of them, it is read anew: something would be missing between. */
  areNewestOnly?: boolean;
}

export interface UpdatedItemsChange<T> extends ChangedItems<Partial<T>> {
  /** The class of the records, from which the merged ones are built. */
  itemType: EntityClass<T>;
}

export type DeletedItemsChange<T> = ChangedItems<Pick<T, 'id' & keyof T>>;

export type ItemsComparison<T> = (a: T, b: T) => number;
