/** Records by their ids. An id that may be missing can be looked up as well: it finds nothing. */
export function byId<T extends { id: unknown }>(records: readonly T[]): ReadonlyMap<T['id'] | null | undefined, T> {
  return new Map(records.map((record) => [record.id, record]));
}
