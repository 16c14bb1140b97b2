import type { SerializedEntity } from '@core/entity/base-entity';
import { type EntityTransformFormat } from '@core/entity/field-descriptor';
import { LegacyStoredUser } from './legacy-stored-user';
import { UsedClub } from './used-club';

/** A paired club with its logins, as the phone keeps it. */
export class LegacyStoredClub extends UsedClub {
  /** By user id. */
  readonly users: Readonly<Record<number, LegacyStoredUser>>;

  constructor(data: { club: unknown; apiEnvironment: unknown; users: Readonly<Record<number, unknown>> }) {
    super(data);
    this.users = Object.fromEntries(Object.entries(data.users).map(([id, user]) => [id, new LegacyStoredUser(user)]));
  }

  /** In the order of their user ids. */
  get storedUsers(): LegacyStoredUser[] {
    return Object.values(this.users);
  }

  override transform(format: EntityTransformFormat): unknown {
    const users = Object.entries(this.users).map(([id, user]) => [id, user.transform(format)]);
    return { ...(super.transform(format) as SerializedEntity), users: Object.fromEntries(users) };
  }
}
