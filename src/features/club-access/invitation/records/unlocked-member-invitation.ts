import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Member } from '@features/members/records/member';
import { MemberRepresentative } from '@features/members/records/member-representative';
import type { InvitationType } from './invitation-type';

/** An invitation as its token and PIN open it. */
export class UnlockedMemberInvitation extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') email?: string | null;
  /** Without one the invited person decides for whom the account is. */
  @Field('String') type?: InvitationType | null;
  @Field('DateTime') expires_at?: Date | null;
  /** An account has been made of it. */
  @Field('DateTime') consumed_at?: Date | null;
  @Field('DateTime') sent_at?: Date | null;
  @Field(() => Member) member!: Member;
  @Field(() => MemberRepresentative) member_representative?: MemberRepresentative | null;
}
