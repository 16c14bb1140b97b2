import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { User } from '@core/values/user';
import { Member } from '@features/members/records/member';

/** How often one user, acting for one member, has seen a thing. */
export class UserViewRecord extends BaseEntity {
  @Field('Number') type?: number | null;
  @Field('String') relation_key?: string | null;
  @Field('Number') user_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') views?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field(User) user?: User | null;
  @Field(() => Member) member?: Member | null;
}
