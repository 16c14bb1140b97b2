import { nameTable } from '@core/lib/name-table';

/** Fields of one group of it. */
export const PlaceEventsCountProperty = nameTable('events_count', 'events');
