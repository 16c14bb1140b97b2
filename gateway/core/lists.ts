import type { Identified } from './collection.ts';
import type { Context } from './context.ts';
import type { ListQuery } from './list-query.ts';
import { type Permissions, permissionField, permits } from './permissions.ts';
import { type Page, found, matches, paged, sorted } from './select.ts';

/** How records of one kind look on the wire. */
export interface View<T> {
  /** Fields that `search` looks through. */
  search?: string[];
  /** Fields that every answer holds beside the stored ones. */
  always?: (record: T, context: Context) => object;
  /** Fields that come only when `with` names them. */
  relations?: Record<string, (record: T, context: Context) => unknown>;
  /** Filters that ask for more than a field holds, by their first field. */
  filters?: Record<string, (record: T, value: unknown, context: Context) => boolean>;
  permissions?: (record: T, context: Context) => Permissions;
}

/** One record as the query wants it. */
export function shown<T extends Identified>(context: Context, record: T, view: View<T> = {}): object {
  return trimmed(complete(context, record, view, context.list), view, context.list);
}

/** A list answer: filtered, searched, sorted, paged and trimmed as the query says. */
export function listed<T extends Identified>(
  context: Context,
  records: readonly T[],
  view: View<T> = {},
): Page<object> {
  const query = context.list;
  const filters = query.filters.filter(({ f }) => f[0] !== 'can');
  const special = filters.filter(({ f }) => view.filters?.[f[0]]);
  const plainFilters = filters.filter((filter) => !special.includes(filter));
  const wished = query.filters.filter(({ f }) => f[0] === 'can').map(({ v }) => String(v));
  // What the answer holds is worked out for the page alone, unless the search looks through it.
  const sought = query.search ? query : { ...query, with: [], only: [] };
  const sources = new Map<object, T>();
  const rows = records
    .filter((record) => isWanted(record, query))
    .filter((record) => special.every(({ f, v }) => view.filters?.[f[0]](record, v, context)))
    .map((record) => {
      const row = complete(context, record, view, sought);
      sources.set(row, record);
      return row;
    })
    .filter((row) => plainFilters.every((filter) => matches(row, filter)))
    .filter((row) => !query.search || found(row, query.search, view.search ?? ['name']))
    .filter((row) => wished.every((word) => permits(row, word)));
  const page = paged(sorted(rows, query.sort), query);
  const whole = (row: object): object => complete(context, sources.get(row) as T, view, query);
  return { ...page, data: page.data.map((row) => trimmed(whole(row), view, query)) };
}

function isWanted(record: object, { onlyDeleted, withDeleted }: ListQuery): boolean {
  const isDeleted = !!(record as { deleted_at?: string | null }).deleted_at;
  return withDeleted || isDeleted === onlyDeleted;
}

function complete<T extends Identified>(context: Context, record: T, view: View<T>, query: ListQuery): object {
  const permissions = view.permissions?.(record, context);
  const named = [...query.with, ...query.only, ...query.sort, ...query.filters.flatMap(({ f }) => f)];
  const roots = new Set(named.map((name) => name.replace(/^-/, '').split(/[.:]/)[0]));
  const relations = Object.entries(view.relations ?? {}).filter(([name]) => roots.has(name));
  return {
    ...record,
    ...view.always?.(record, context),
    ...Object.fromEntries(relations.map(([name, read]) => [name, read(record, context)])),
    ...(permissions && { _permissions: permissionField(permissions) }),
  };
}

/** Takes away what only the filters needed, and what `only` and `except` don't want. `only` holds for relations, too. */
function trimmed(row: object, view: View<never>, query: ListQuery): object {
  const [related, wanted] = [query.with, query.only].map((names) => names.map((name) => name.split(/[.:]/)[0]));
  const shownRow = Object.fromEntries(
    Object.entries(row).filter(
      ([name]) =>
        (!view.relations?.[name] || related.includes(name)) &&
        (!wanted.length || wanted.includes(name)) &&
        !query.except.includes(name),
    ),
  );
  return query.except.filter((name) => name.includes('.')).reduce(without, shownRow);
}

/** A copy without the part under a path such as "version.content". */
function without(row: object, path: string): object {
  const [name, ...rest] = path.split('.');
  const { [name]: part, ...others } = row as Record<string, unknown>;
  if (!rest.length) return others;
  return typeof part === 'object' && part ? { ...row, [name]: without(part, rest.join('.')) } : row;
}
