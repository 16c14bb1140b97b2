import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { MemberInvitation } from './member-invitation';

/** A person who acts for one or more members, such as a parent. */
export class MemberRepresentative extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberRepresentative;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') first_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') last_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_email?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') phone_number?: string | null;
  /** The account of the representative's own. */
  @Field('Number') user_id?: number | null;
  @Field('Number') members_count?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') internal_note?: unknown;
  @Field('DateTime') last_login_at?: Date | null;
  @Field('DateTime') app_login_at?: Date | null;
  /** The representative is a member too. */
  @Field('Boolean') has_main_member?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') full_name?: string | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field(MemberInvitation) active_member_invitation?: MemberInvitation | null;

  get canBeInvited(): boolean {
    return (this.members_count ?? 0) > 0 && !this.user_id;
  }

  hasNoUser(): boolean {
    return !this.active_member_invitation && !this.user_id;
  }

  hasInvitedUser(): boolean {
    return !!this.active_member_invitation && !this.user_id;
  }

  hasValidUser(): boolean {
    return !!this.user_id;
  }
}
