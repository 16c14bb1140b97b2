import type { Collection, Identified } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import type { Filter } from '../core/list-query.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { found, matches, valueAt } from '../core/select.ts';
import { attendances } from '../data/attendances.ts';
import { events } from '../data/events.ts';
import { members } from '../data/members.ts';
import { payments } from '../data/payments.ts';
import { requests } from '../data/requests.ts';

interface Aggregation {
  name: string;
  kind?: string;
  filters?: Filter[];
  search?: string | null;
  group_by?: string[];
  items?: { property: string; types: string[] }[];
}

const KINDS: Record<string, Collection<Identified>> = {
  payments,
  members,
  events,
  event_attendances: attendances,
  secretariat_requests: requests,
};

export const routes: RouteTable = {
  /** Several record sets in one request. */
  'POST aggregations': (context) => ({
    data: Object.fromEntries(asked(context).map((one) => [one.name, aggregate(context, one, one.kind ?? '')])),
  }),
  'POST aggregations/{kind}': (context) => ({
    data: Object.fromEntries(asked(context).map((one) => [one.name, aggregate(context, one, context.params.kind)])),
  }),
};

const asked = (context: Context): Aggregation[] => context.filled('aggregations')['aggregations'] as Aggregation[];

/** One row a group, or a single one for all. */
function aggregate(context: Context, { filters = [], search, group_by = [], items = [] }: Aggregation, kind: string) {
  const collection = KINDS[kind];
  if (!collection) throw new Refusal('BadRequest', { message: `Nothing is counted for "${kind}".` });
  const ownId = context.user.is_admin ? null : context.member.id;
  const rows = context
    .records(collection)
    .all()
    .filter((row) => !ownId || !('member_id' in row) || row.member_id === ownId)
    .filter((row) => filters.every((filter) => matches(row, { ...filter, f: [filter.f].flat() })))
    .filter((row) => !search || found(row, search, ['name', 'first_name', 'last_name']));
  /** A record holds its currency as `currency_id`. */
  const groupOf = (row: object) => group_by.map((key) => valueAt(row, key) ?? valueAt(row, `${key}_id`) ?? null);
  const groups = Map.groupBy(rows, (row) => JSON.stringify(groupOf(row)));
  if (!group_by.length && !groups.size) groups.set('[]', []);
  return [...groups].map(([key, own]) => ({
    count: own.length,
    ...(group_by.length && {
      group: Object.fromEntries(group_by.map((name, at) => [name, (JSON.parse(key) as unknown[])[at]])),
    }),
    ...(items.length && {
      items: Object.fromEntries(
        items.map(({ property, types }) => {
          const values = own.map((row) => Number(valueAt(row, property) ?? 0));
          return [property, Object.fromEntries(types.map((type) => [type, result(type, values)]))];
        }),
      ),
    }),
  }));
}

const FIGURES: Record<string, (values: number[]) => number> = {
  sum: (values) => values.reduce((sum, value) => sum + value, 0),
  avg: (values) => (values.length ? FIGURES['sum'](values) / values.length : 0),
  rate: (values) => FIGURES['avg'](values),
  min: (values) => (values.length ? Math.min(...values) : 0),
  max: (values) => (values.length ? Math.max(...values) : 0),
};

function result(type: string, values: number[]) {
  if (type === 'count') return values.length;
  if (type === 'rate' && !values.length) return null;
  const value = Math.round((FIGURES[type]?.(values) ?? 0) * 100) / 100;
  return { value, formatted: value.toFixed(2) };
}
