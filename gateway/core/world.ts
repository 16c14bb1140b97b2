import { type Club, clubs } from '../data/clubs.ts';
import { type Collection, type Identified, Records } from './collection.ts';

/** Everything the gateway knows. A reset is a new world. */
export class World {
  private readonly sets = new Map<string, Records<Identified>>();

  /** The port is part of the clubs' own addresses. */
  readonly port: number;

  constructor(port: number) {
    this.port = port;
  }

  records<T extends Identified>(collection: Collection<T>, club?: Club): Records<T> {
    const key = collection.isShared ? collection.name : `${collection.name} of ${club?.id}`;
    let set = this.sets.get(key);
    if (!set) {
      const owner = club as Club;
      set = new Records<Identified>(
        collection.seed({ world: this, club: owner, records: (other) => this.records(other, owner) }),
      );
      this.sets.set(key, set);
    }
    return set as unknown as Records<T>;
  }

  club(id: unknown): Club | undefined {
    return this.records(clubs).get(id);
  }
}
