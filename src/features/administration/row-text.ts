import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';

const textOf = (text: unknown): string => (typeof text === 'string' ? text : '');

/** What a row says in a column, maybe shortened: only to be read. Nothing where the column wasn't loaded. */
export function rowText({ properties }: DynamicDataViewDataItem, key: string): string {
  const { display_value: shown, value } = properties[key] ?? {};
  return textOf(shown ?? value);
}

/** The text as it is stored: to be edited, or to write to. */
export const storedText = ({ properties }: DynamicDataViewDataItem, key: string): string =>
  textOf(properties[key]?.value);
