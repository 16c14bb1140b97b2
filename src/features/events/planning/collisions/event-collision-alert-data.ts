import type { PlaceEvents } from '../../records/place-events';

export interface EventCollisionAlertData {
  eventsCount: number;
  /** Those that the member may see. */
  availableEventsCount: number;
  /** At the place itself, not only around it or within it. */
  isExactPlace: boolean;
  /** The club doesn't allow two events there. */
  isDangerAlert: boolean;
}

export function toCollisionAlertData(placeEvents: PlaceEvents | null): EventCollisionAlertData | null {
  if (!placeEvents) return null;
  const { place, ancestor_places, descendant_places, can_create_colliding_events } = placeEvents;
  const groups = [place, ancestor_places, descendant_places];
  return {
    eventsCount: groups.reduce((sum, group) => sum + (group?.events_count ?? 0), 0),
    availableEventsCount: groups.reduce((sum, group) => sum + (group?.events?.length ?? 0), 0),
    isExactPlace: !!place?.events_count,
    isDangerAlert: can_create_colliding_events === false,
  };
}
