import type { Context } from '../core/context.ts';
import { type Managed, crud } from '../core/crud.ts';
import { listed, shown } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { type Place, ancestorsOf, placeCategories, places } from '../data/places.ts';

const managed: Managed<Place> = {
  collection: places,
  module: 'places',
  required: ['name'],
  search: ['name', 'address.street', 'address.city'],
  defaults: (_body, { records }) => ({
    parent_id: null,
    order: records(places).all().length,
    place_category_ids: [],
    deleted_at: null,
  }),
  always: ({ id }, context) => ({ is_leaf: !childrenOf(context, id).length, can_have_children: true }),
  relations: {
    ancestors: (place, context) => ancestorsOf(context.records(places), place),
    hierarchy_full_name: (place, context) =>
      [...ancestorsOf(context.records(places), place).map(({ model }) => model.name), place.name].join(' – '),
    categories: ({ place_category_ids }, { records }) =>
      place_category_ids.map((id) => records(placeCategories).get(id)).filter(Boolean),
  },
  permissions: (_place, { user }) => (user.is_admin ? { write: true } : { read: true }),
};

export const routes: RouteTable = {
  'GET places': (context) => listed(context, context.records(places).all(), managed),
  'GET places/{id}': (context) => shown(context, context.record(places, context.params.id), managed),
  'GET place-categories': (context) => listed(context, context.records(placeCategories).all()),

  ...crud('management/places', managed),
  'GET management/place-categories': (context) => listed(context, context.records(placeCategories).all()),
  /** A new order, as the list of ids. */
  'PATCH management/places': needs('places', 'write', (context) => {
    const ids = context.filled('places')['places'] as number[];
    ids.forEach((id, order) => context.records(places).put(id, { order }));
    return listed(context, context.records(places).all(), managed);
  }),

  /** Czech streets, standing in for a country's register. */
  'GET addresses/{country}': anyone((context) =>
    listed(context, context.params.country === 'cz' ? REGISTER : [], {
      search: ['street', 'house_number', 'city', 'postal_code'],
    }),
  ),
};

const childrenOf = ({ records }: Context, id: number): Place[] =>
  records(places)
    .all()
    .filter(({ parent_id }) => parent_id === id);

const TOWNS = [
  { city: 'Praha', city_part: 'Karlín', postal_code: '18600', latitude: '50.0925', longitude: '14.4513' },
  { city: 'Brno', city_part: 'Žabovřesky', postal_code: '61600', latitude: '49.2108', longitude: '16.5736' },
  { city: 'Olomouc', city_part: 'Nová Ulice', postal_code: '77900', latitude: '49.5871', longitude: '17.2365' },
];

const REGISTER = ['Sokolovská', 'Říční', 'Nádražní', 'Lipová'].flatMap((street, index) =>
  TOWNS.flatMap((town, place) =>
    Array.from({ length: 8 }, (_, house) => ({
      id: String(1000 + index * 100 + place * 10 + house),
      street,
      house_number: String(101 + house * 7),
      orientation_number: String(1 + house),
      ...town,
    })),
  ),
);
