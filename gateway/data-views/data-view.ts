import { collection, type Identified } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { type View, listed } from '../core/lists.ts';
import { type Permissions, permissionField } from '../core/permissions.ts';
import type { RouteTable } from '../core/routes.ts';

export interface Column {
  key: string;
  label: string;
  /** The renderer's name, such as "Date" or "Enum<String,gender>". */
  type: string;
  /** Columns without a group belong to the standard ones. */
  group?: string;
  sortable?: boolean;
  [setting: string]: unknown;
}

/** A table whose columns the gateway describes. */
export interface DataView<T extends Identified> {
  name: string;
  columns: Column[];
  defaults: { properties: string[]; sorts: string[] };
  /** The rows as flat records: a column shows the field of its key. */
  rows: (context: Context) => T[];
  search: string[];
  /** Filters that ask for more than a field holds, by their first field. */
  filters?: View<T>['filters'];
  permissions: (row: T, context: Context) => Permissions;
  /** Data beside the columns, by the relation that asks for it. */
  extra?: Record<string, (row: T, context: Context) => unknown>;
  /** How a value is written when that isn't the value itself. */
  display?: Record<string, (row: T) => string>;
}

/** A test may change a table's description: the record "data-view-schemas/management_members", for example. */
const changes = collection<{ id: string; [part: string]: unknown }>('data-view-schemas');

export const dataUrl = (name: string): string => `data-views/${name}/rows`;

export function dataViewRoutes<T extends Identified>(
  view: DataView<T>,
  access: (handle: (context: Context) => unknown) => RouteTable[string],
): RouteTable {
  return {
    [`GET data-view-schemas/${view.name}`]: access(({ records }) => ({
      data_url: dataUrl(view.name),
      can_be_saved: true,
      defaults: view.defaults,
      properties: grouped(view.columns),
      ...records(changes).get(view.name),
    })),
    [`POST ${dataUrl(view.name)}`]: access((context) => rowsOf(view, context)),
  };
}

function grouped(columns: readonly Column[]) {
  const groups = Map.groupBy(columns, ({ group }) => group ?? '');
  return [...groups].map(([label, own]) => ({
    id: label ? label.toLowerCase() : 'standard',
    label: label || 'Standard',
    properties: own.map(({ group: _group, ...column }) => ({
      nullable: true,
      sortable: true,
      tooltip: false,
      hide_label: false,
      ...column,
    })),
  }));
}

/** The asked-for cells of a page of rows. */
function rowsOf<T extends Identified>(view: DataView<T>, context: Context) {
  const asked = (context.body['properties'] as string[] | undefined) ?? ['*'];
  const keys = asked.includes('*') ? view.columns.map(({ key }) => key) : asked;
  const filtering: View<T> = { search: view.search, filters: view.filters, permissions: view.permissions };
  const { data, meta } = listed(context, view.rows(context), filtering);
  const relations = Object.entries(view.extra ?? {}).filter(([name]) => context.list.with.includes(name));
  return {
    data: (data as T[]).map((row) => ({
      id: row.id,
      properties: Object.fromEntries(keys.map((key) => [key, cell(view, row, key)])),
      permissions: permissionField(view.permissions(row, context)),
      extra_data: Object.fromEntries(relations.map(([name, read]) => [name, read(row, context)])),
    })),
    meta,
  };
}

/** Days and times are written by the app, in the user's language. */
function cell<T extends Identified>({ columns, display }: DataView<T>, row: T, key: string) {
  const value = (row as Record<string, unknown>)[key] ?? null;
  const isTime = columns.some((column) => column.key === key && column.type.startsWith('Date'));
  const display_value = value === null || isTime ? null : (display?.[key]?.(row) ?? value);
  return { value, display_value, ...colorOf(row, key) };
}

/** Rows may name a colour for a cell: `colors: { age: 'danger' }`. */
const colorOf = (row: Identified, key: string) => {
  const color = (row as { colors?: Record<string, string> }).colors?.[key];
  return color ? { color_type: color } : {};
};
