import { nameTable } from '@core/lib/name-table';

/** The fields that sort and bound event lists. */
export const EventRangeFilterProperty = nameTable('range_from', 'range_to');
