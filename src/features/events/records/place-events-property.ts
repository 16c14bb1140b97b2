import { nameTable } from '@core/lib/name-table';

/** Fields of what else takes place at a place. */
export const PlaceEventsProperty = nameTable(
  'place',
  'ancestor_places',
  'descendant_places',
  'can_create_colliding_events',
);
