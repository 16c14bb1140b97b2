import { isPlainRecord } from './is-plain-record';

/** Carried by the record base class; tells a record class from a function that returns one. */
export const ENTITY_MARKER = 'isEntityClass';

export type EntityClass<T = unknown> = new (data?: unknown) => T;
/** A record class, or a function returning one that is declared later. */
export type EntitySpec<T = unknown> = EntityClass<T> | (() => EntityClass<T>);

export function resolveEntityClass<T>(spec: EntitySpec<T>): EntityClass<T> {
  return ENTITY_MARKER in spec ? (spec as EntityClass<T>) : (spec as () => EntityClass<T>)();
}

/** Reads a record into an entity; any other value gives nothing. */
export function nestedFactory<T>(spec: EntitySpec<T>): (value: unknown) => T | undefined {
  return (value) => (isPlainRecord(value) ? new (resolveEntityClass(spec))(value) : undefined);
}
