import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { UserSession } from './user-session';

/** A token of a login, with the session that it belongs to. */
export class UserInClubToken extends BaseEntity {
  @Field('String') token!: string;
  @Field(UserSession) session?: UserSession | null;

  constructor(data?: unknown) {
    super(data);
    if (!this.session && this.token) this.session = UserSession.createFromJWT(this.token);
  }

  /** The session is read from the token again. */
  toJSON(): unknown {
    return { token: this.token };
  }
}
