import type { Club } from '../data/club.ts';

export interface Identified {
  id: number | string;
}

/** What the first records of a collection may look at. */
export interface Seeding {
  world: { readonly port: number };
  club: Club;
  records: <T extends Identified>(collection: Collection<T>) => Records<T>;
}

/** One kind of record: its name on the steering paths, and what a fresh gateway holds of it. */
export interface Collection<T extends Identified> {
  readonly name: string;
  /** One set for all clubs (countries), or one for each (teams). */
  readonly isShared: boolean;
  readonly seed: (from: Seeding) => T[];
}

const known = new Map<string, Collection<Identified>>();

/** Declares records of which every club has its own. They come to life when somebody first asks for them. */
export function collection<T extends Identified>(name: string, seed: (from: Seeding) => T[] = () => []): Collection<T> {
  return declare({ name, isShared: false, seed });
}

/** Declares records that all clubs share. Their seed must not look at the club. */
export function sharedCollection<T extends Identified>(
  name: string,
  seed: (from: Pick<Seeding, 'world'>) => T[] = () => [],
): Collection<T> {
  return declare({ name, isShared: true, seed });
}

/** Collections made by steering alone have no seed: an unknown name gives an empty one. */
export const collectionNamed = (name: string): Collection<Identified> => known.get(name) ?? collection(name);

function declare<T extends Identified>(one: Collection<T>): Collection<T> {
  known.set(one.name, one);
  return one;
}

/** The records of one collection in one club. */
export class Records<T extends Identified> {
  private readonly byId = new Map<string, T>();
  private readonly groups = new Map<keyof T, Map<unknown, T[]>>();

  constructor(seed: readonly T[]) {
    for (const record of seed) this.byId.set(String(record.id), record);
  }

  all(): T[] {
    return [...this.byId.values()];
  }

  /** Those whose field holds the value, at once however many there are. Change fields by `put` alone. */
  where<F extends keyof T>(field: F, value: T[F]): readonly T[] {
    let group = this.groups.get(field);
    if (!group) this.groups.set(field, (group = Map.groupBy(this.byId.values(), (record) => record[field])));
    return group.get(value) ?? [];
  }

  get(id: unknown): T | undefined {
    return this.byId.get(String(id));
  }

  /** Adds a record; without an id it gets the next number. */
  add(record: Omit<T, 'id'> & { id?: T['id'] }): T {
    const next = 1 + Math.max(0, ...this.all().map(({ id }) => Number(id) || 0));
    const added = { ...record, id: record.id ?? next } as unknown as T;
    this.set(added);
    return added;
  }

  /** Merges into the record with that id, or creates it. Nested records merge too, lists are replaced. */
  put(id: string | number, changes: object): T {
    const known = this.get(id);
    const key = known?.id ?? (Number.isNaN(Number(id)) ? id : Number(id));
    const merged = { ...(merge(known ?? {}, changes) as object), id: key } as T;
    this.set(merged);
    return merged;
  }

  remove(id: unknown): boolean {
    this.groups.clear();
    return this.byId.delete(String(id));
  }

  private set(record: T): void {
    this.groups.clear();
    this.byId.set(String(record.id), record);
  }
}

function merge(old: unknown, changes: unknown): unknown {
  if (!isPlain(old) || !isPlain(changes)) return changes;
  const merged: Record<string, unknown> = { ...old };
  for (const [key, value] of Object.entries(changes)) merged[key] = merge(old[key], value);
  return merged;
}

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
