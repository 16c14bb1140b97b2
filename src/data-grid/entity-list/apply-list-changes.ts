import { mergeDefined } from '@core/lib/merge-defined';
import type {
  CreatedItemsChange,
  DeletedItemsChange,
  ItemsComparison,
  ListedRecord,
  UpdatedItemsChange,
} from './list-changes';

export function appendNewItems<T extends ListedRecord>(shown: readonly T[], loaded: readonly T[]): T[] {
  return [...shown, ...withoutShown(loaded, shown)];
}

export function prependCreatedItems<T extends ListedRecord>(
  shown: readonly T[],
  { items, ignoreAlreadyExistingItems }: CreatedItemsChange<T>,
  order?: ItemsComparison<T>,
): T[] {
  const created = items.map(({ item }) => item);
  const all = [...(ignoreAlreadyExistingItems ? withoutShown(created, shown) : created), ...shown];
  return order ? all.sort(order) : all;
}

/** A changed record keeps its place, and whatever the change doesn't tell about it. */
export function mergeUpdatedItems<T extends ListedRecord>(
  shown: readonly T[],
  { items, itemType }: UpdatedItemsChange<T>,
): T[] {
  return shown.map((record) => {
    const change = items.find(({ item }) => item.id === record.id);
    return change ? new itemType(mergeDefined(record, change.item)) : record;
  });
}

export function removeDeletedItems<T extends ListedRecord>(shown: readonly T[], { items }: DeletedItemsChange<T>): T[] {
  const ids = new Set(items.map(({ item }) => (item as ListedRecord).id));
  return shown.filter(({ id }) => !ids.has(id));
}

function withoutShown<T extends ListedRecord>(items: readonly T[], shown: readonly T[]): T[] {
  const ids = new Set(shown.map(({ id }) => id));
  return items.filter(({ id }) => !ids.has(id));
}
