import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import type { ManagementEventsExtraData } from '../list/management-events-extra-data';

/** An event in the list of the staff. */
export type ManagementEventRow = DynamicDataViewDataItem<ManagementEventsExtraData>;

/** What a row has in a column; undefined where the column wasn't loaded. */
export const valueIn = <V>({ properties }: DynamicDataViewDataItem, column: string): V | null | undefined =>
  properties[column]?.value as V | null | undefined;
