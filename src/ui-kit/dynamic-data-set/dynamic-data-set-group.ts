import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';

/** Labelled values of the gateway, in groups that may hold further groups. */
export interface DynamicDataSetGroup {
  heading?: string | null;
  items?: readonly (DynamicDataSetGroup | DynamicDataSetItem)[] | null;
}

export interface DynamicDataSetItem {
  item: DynamicContentValueItem;
  label?: string | null;
  labelPosition?: 'left' | 'bottom' | null;
  helpText?: string | null;
}
