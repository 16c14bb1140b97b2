import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Member } from '@features/members/records/member';
import { MemberRepresentative } from '@features/members/records/member-representative';

/** Who gets a message, as club administration sees it. */
export class MailingRecipient extends BaseEntity {
  @Field('String') name?: string | null;
  @Field('String') email?: string | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') member_representative_id?: number | null;
  @Field(() => Member) member?: Member | null;
  @Field(() => MemberRepresentative) member_representative?: MemberRepresentative | null;
}
