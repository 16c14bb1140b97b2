import type { Place } from '@features/places/records/place';
import type { Event } from '../../records/event';
import type { PlaceEvents } from '../../records/place-events';
import type { PlaceEventsGroup } from '../../records/place-events-group';

/** What takes place at one place. */
export interface PlaceEventsListData {
  placeName: string;
  events: readonly Event[];
  eventsCount: number;
  /** Events that the member may not see; null where nobody counts them. */
  unavailableEventsCount: number | null;
}

const toList = (placeName: string, events: readonly Event[]): PlaceEventsListData => ({
  placeName,
  events,
  eventsCount: events.length,
  unavailableEventsCount: null,
});

const eventsAt = (group: PlaceEventsGroup | null | undefined, placeId: number | undefined): readonly Event[] =>
  (group?.events ?? []).filter(({ place_id }) => place_id === placeId);

/** At the places around it, from the largest down. */
export function listAncestors({ ancestor_places: group }: PlaceEvents, { ancestors }: Place): PlaceEventsListData[] {
  if (!group?.events_count) return [];
  const fromTop = [...(ancestors ?? [])].sort((one, other) => (other.depth ?? 0) - (one.depth ?? 0));
  return fromTop
    .map(({ model }, index) => {
      const path = fromTop.slice(0, index + 1).map((entry) => entry.model?.name);
      return toList(path.join(' / '), eventsAt(group, model?.id));
    })
    .filter(({ events }) => events.length);
}

export function listPlace({ place: group }: PlaceEvents, { hierarchy_full_name }: Place): PlaceEventsListData | null {
  if (!group?.events_count) return null;
  const events = group.events ?? [];
  return {
    placeName: hierarchy_full_name ?? '',
    events,
    eventsCount: group.events_count,
    unavailableEventsCount: group.events_count - events.length,
  };
}

/** At the places within it, in the order of the places. */
export const listDescendants = (
  { descendant_places: group }: PlaceEvents,
  places: readonly Place[],
): PlaceEventsListData[] =>
  places.map(({ id, hierarchy_full_name }) => toList(hierarchy_full_name ?? '', eventsAt(group, id)));
