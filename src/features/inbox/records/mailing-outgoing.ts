import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Member } from '@features/members/records/member';
import { MemberRepresentative } from '@features/members/records/member-representative';
import { MailingSender } from './mailing-sender';

/** One sent copy of a message. */
export class MailingOutgoing extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') mailing_message_id?: number | null;
  @Field('String') name?: string | null;
  @Field('String') email?: string | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') member_representative_id?: number | null;
  @Field('DateTime') sent_at?: Date | null;
  @Field('DateTime') delivered_at?: Date | null;
  @Field('DateTime') failed_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field(MailingSender) sender?: MailingSender | null;
  @Field(() => Member) member?: Member | null;
  @Field(() => MemberRepresentative) member_representative?: MemberRepresentative | null;
}
