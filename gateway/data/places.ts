import { type Records, collection } from '../core/collection.ts';
import { now } from '../core/dates.ts';

export interface Place {
  id: number;
  name: string;
  parent_id: number | null;
  order: number;
  place_category_ids: number[];
  [field: string]: unknown;
}

export const placeCategories = collection('place-categories', () =>
  ['Pitches and tracks', 'Halls', 'Meeting points'].map((name, index) => ({
    id: index + 1,
    name,
    description: null,
    visible_on_map: true,
    order: index,
    created_at: now(),
    updated_at: now(),
  })),
);

type Row = [
  id: number,
  name: string,
  parent: number | null,
  category: number,
  street: string,
  lat: number,
  lon: number,
];

const PLACES: Record<number, Row[]> = {
  12: [
    [10, 'Riverside Ground', null, 1, '4 Ferry Lane', 51.4613, -0.3037],
    [1, 'Main pitch', 10, 1, '4 Ferry Lane', 51.4615, -0.3034],
    [2, 'Small pitch', 10, 1, '4 Ferry Lane', 51.4609, -0.3041],
    [3, 'Clubhouse', 10, 3, '4 Ferry Lane', 51.4612, -0.304],
    [4, 'School hall', null, 2, '18 Mill Road', 51.4588, -0.3102],
    [5, 'Kingsmead Park', null, 1, 'Kingsmead Avenue', 51.4702, -0.288],
    [6, 'Northbank Stadium', null, 1, '1 Bridge Street', 51.4831, -0.2754],
  ],
  34: [
    [21, 'Beacon Hill track', null, 1, '1 Beacon Road', 51.2712, -0.7504],
    [22, 'Woodland car park', null, 3, 'Heath Lane', 51.266, -0.7431],
    [23, 'Indoor arena', null, 2, '7 Valley Way', 51.2501, -0.7612],
  ],
};

export const places = collection<Place>('places', ({ club }) =>
  PLACES[club.id].map(([id, name, parent_id, category, street, latitude, longitude], order) => ({
    id,
    name,
    parent_id,
    order,
    description: null,
    latitude,
    longitude,
    email: null,
    phone_number: null,
    web_url: null,
    visible_on_web: true,
    address: {
      country_id: 'gb',
      country_name: 'United Kingdom',
      city: String(club['contact_address_city']),
      postal_code: String(club['contact_address_zip']),
      register_id: null,
      street,
      latitude,
      longitude,
    },
    image_id: null,
    map_image_id: null,
    place_category_ids: [category],
    internal_note: null,
    deleted_at: null,
  })),
);

/** The places around a place, from the top down to its parent. */
export function ancestorsOf(all: Records<Place>, { parent_id }: Pick<Place, 'parent_id'>): Ancestor[] {
  const parent = all.get(parent_id);
  if (!parent) return [];
  const above = ancestorsOf(all, parent);
  return [
    ...above.map(({ model, depth }) => ({ model, depth: depth + 1 })),
    { model: { id: parent.id, name: parent.name }, depth: 1 },
  ];
}

interface Ancestor {
  model: { id: number; name: string };
  /** Steps up from the place. */
  depth: number;
}
