import { type Collection, type Identified, collection, collectionNamed } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import type { Filter } from '../core/list-query.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { found, matches, paged, sorted, valueAt } from '../core/select.ts';
import { members } from '../data/members.ts';
import { ancestorsOf, places } from '../data/places.ts';
import { teams } from '../data/teams.ts';

/** What a club offers for its tournaments and camps. */
const signupCategories = collection('signup-categories', () =>
  ['Boys', 'Girls', 'Mixed'].flatMap((kind, row) =>
    Array.from({ length: 10 }, (_, index) => ({
      id: row * 10 + index + 1,
      code: `${kind[0]}${index + 1}`,
      name: `${kind}, under ${index + 7}`,
    })),
  ),
);

/** By reference type. Others are looked up as "data-<type>", so that a test can make them up. */
const SOURCES: Record<string, Collection<Identified>> = {
  27: members,
  39: places,
  43: teams,
  100: signupCategories,
};

interface DataQuery {
  properties?: string[];
  filters?: Filter[];
  sorts?: string[];
  search?: string;
  suggest?: string;
  pagination?: { page: number; items_per_page: number };
}

export const routes: RouteTable = {
  /** Records to choose from, for the selects of forms. */
  'POST data/{type}': anyone((context) => {
    const { properties = [], filters = [], sorts = [], search, suggest, pagination } = context.body as DataQuery;
    const words = search ?? suggest;
    const rows = context
      .records(SOURCES[context.params.type] ?? collectionNamed(`data-${context.params.type}`))
      .all()
      .map((record) => toRow(record, context))
      .filter((row) => filters.every((filter) => matches(row, { ...filter, f: [filter.f].flat() })))
      .filter((row) => !words || found(row, words, ['name', 'code']));
    const { data, meta } = paged(sorted(rows, sorts), {
      ...context.list,
      page: pagination?.page ?? 0,
      itemsPerPage: pagination?.items_per_page ?? 25,
      isPaginated: true,
    });
    const cells = (row: object) => properties.map((key) => [key, { value: valueAt(row, key) ?? null }] as const);
    return {
      data: data.map((row) => ({ properties: Object.fromEntries(cells(row)) })),
      errors: {},
      pagination: meta,
      stats: {},
    };
  }),
};

function toRow(record: Identified, { records }: Context): object {
  const person = record as { first_name?: string; last_name?: string };
  return {
    ...(person.first_name && { name: `${person.first_name} ${person.last_name}` }),
    ...record,
    ancestors: ancestorsOf(records(places), { parent_id: null, ...record }),
  };
}
