import { Place } from '@features/places/records/place';
import { PlaceEvents } from '../../records/place-events';
import { toCollisionAlertData } from './event-collision-alert-data';
import { listAncestors, listDescendants, listPlace } from './place-events-lists';

const group = (count: number, ...placeIds: number[]) => ({
  events_count: count,
  events: placeIds.map((place_id, index) => ({ id: place_id * 10 + index, place_id })),
});
const ancestors = [
  { model: { id: 1, name: 'Sports park' }, depth: 2 },
  { model: { id: 2, name: 'Hall' }, depth: 1 },
];
const place = new Place({ id: 3, name: 'Court', hierarchy_full_name: 'Sports park – Hall – Court', ancestors });

describe('events at the same place', () => {
  it('are named by their places, from the largest down', () => {
    const events = new PlaceEvents({
      place: group(3, 3),
      ancestor_places: group(2, 2, 1),
      descendant_places: group(1, 4),
    });
    expect(listAncestors(events, place).map((list) => [list.placeName, list.eventsCount])).toEqual([
      ['Sports park', 1],
      ['Sports park / Hall', 1],
    ]);
    expect(listPlace(events, place)).toMatchObject({ placeName: place.hierarchy_full_name, unavailableEventsCount: 2 });
    const corner = new Place({ id: 4, hierarchy_full_name: 'Corner' });
    expect(listDescendants(events, [corner])).toMatchObject([{ placeName: 'Corner', eventsCount: 1 }]);
  });

  it('say how many there are, also of those that the member may not see', () => {
    const events = new PlaceEvents({
      place: group(0),
      ancestor_places: group(2, 1),
      can_create_colliding_events: false,
    });
    expect(toCollisionAlertData(events)).toEqual({
      eventsCount: 2,
      availableEventsCount: 1,
      isExactPlace: false,
      isDangerAlert: true,
    });
    expect(toCollisionAlertData(null)).toBeNull();
  });
});
