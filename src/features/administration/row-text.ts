import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';

/** What a row says in a column; nothing where the column wasn't loaded. */
export function rowText({ properties }: DynamicDataViewDataItem, key: string): string {
  const { display_value: shown, value } = properties[key] ?? {};
  const text = shown ?? value;
  return typeof text === 'string' ? text : '';
}
