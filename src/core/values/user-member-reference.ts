import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** Who created or handled something. */
export class UserMemberReference extends BaseEntity {
  @Field('Number') user_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('String') member_name?: string | null;
}
