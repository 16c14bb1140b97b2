import { created, noContent } from './answer.ts';
import type { Collection, Identified } from './collection.ts';
import type { Context } from './context.ts';
import type { Body } from './json-body.ts';
import { type View, listed, shown } from './lists.ts';
import { needs } from './permissions.ts';
import type { RouteTable } from './routes.ts';

export interface Managed<T extends Identified> extends View<T> {
  collection: Collection<T>;
  /** The module that reading and writing needs a right in. */
  module: string;
  required?: string[];
  /** What a new record holds beside what was sent. */
  defaults?: (body: Body, context: Context) => object;
}

/** The six usual endpoints of records that the club's staff looks after. */
export function crud<T extends Identified>(path: string, managed: Managed<T>): RouteTable {
  const { collection, module, required = [], defaults } = managed;
  const change = needs(module, 'write', (context) => {
    context.record(collection, context.params.id);
    return shown(context, context.records(collection).put(context.params.id, context.body), managed);
  });
  return {
    [`GET ${path}`]: needs(module, 'read', (context) => listed(context, context.records(collection).all(), managed)),
    [`GET ${path}/{id}`]: needs(module, 'read', (context) =>
      shown(context, context.record(collection, context.params.id), managed),
    ),
    [`POST ${path}`]: needs(module, 'write', (context) => {
      const body = context.filled(...required);
      const record = { ...defaults?.(body, context), ...body } as unknown as Omit<T, 'id'>;
      return created(shown(context, context.records(collection).add(record), managed));
    }),
    [`PUT ${path}/{id}`]: change,
    [`PATCH ${path}/{id}`]: change,
    [`DELETE ${path}/{id}`]: needs(module, 'write', (context) => {
      context.record(collection, context.params.id);
      context.records(collection).remove(context.params.id);
      return noContent();
    }),
  };
}
