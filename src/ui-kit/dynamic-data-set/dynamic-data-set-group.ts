import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';

/** Labelled values of the gateway, in groups that may hold further groups. */
export interface DynamicDataSetGroup {
  heading?: string | null;
  items?: readonly DynamicDataSetEntry[] | null;
}

export interface DynamicDataSetItem {
  item: DynamicContentValueItem;
  label?: string | null;
  labelPosition?: 'left' | 'bottom' | null;
  helpText?: string | null;
}

export type DynamicDataSetEntry = DynamicDataSetGroup | DynamicDataSetItem;

export function isDynamicDataSetGroup(entry: DynamicDataSetEntry): entry is DynamicDataSetGroup {
  return 'items' in entry && !!entry.items;
}

export function isDynamicDataSetItem(entry: DynamicDataSetEntry): entry is DynamicDataSetItem {
  return 'item' in entry && !!entry.item;
}
