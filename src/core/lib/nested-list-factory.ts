import { type EntitySpec, nestedFactory } from './nested-factory';

/** Reads a list of records, one by one; what is no record leaves an empty place, what is no list an empty list. */
export function nestedListFactory<T>(spec: EntitySpec<T>): (value: unknown) => (T | undefined)[] {
  const read = nestedFactory(spec);
  return (value) => (Array.isArray(value) ? value.map((item) => read(item)) : []);
}
