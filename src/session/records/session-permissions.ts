import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class SessionBasicRights extends BaseEntity {
  @Field('Boolean', { loadFrom: ['access-management'] }) accessManagement?: boolean | null;
  @Field('Boolean', { loadFrom: ['manage-teams'] }) manageAnyTeam?: boolean | null;
}

/** The acting member's rights in the whole club. */
export class SessionPermissions extends BaseEntity {
  /** The highest level held, by module; see `AppModuleName`. */
  @Field('Object') modules?: Readonly<Record<string, string | null | undefined>> | null;
  @Field(SessionBasicRights) basic?: SessionBasicRights | null;
}
