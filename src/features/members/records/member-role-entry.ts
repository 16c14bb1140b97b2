import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** Roles that a member holds in one team group, or in the whole club when it names none. */
export class MemberRoleEntry extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') team_group_id?: number | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') role_ids?: number[] | null;

  static createEmpty(): MemberRoleEntry {
    return new MemberRoleEntry({});
  }
}
