import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Address } from '@core/records/address';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { User } from '@core/values/user';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { MemberDefaultTeam } from './member-default-team';
import { MemberRoleEntry } from './member-role-entry';

const ADULT_AGE = 18;

/** What other members may see of a member. */
export abstract class MemberBase extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.member;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') first_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') middle_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') last_name?: string | null;
  /** A code of the gateway's enumerator "gender". */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') gender?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') dress_number?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') position_id?: number | null;
  /** The profile picture; null removes it. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') image_id?: number | null;
  @Field('Number') age?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') public_email?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') public_phone_number?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') instagram_profile?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') facebook_profile?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') youtube_profile?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') profile_bio?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') profile_web?: string | null;
  @Field(Address) address?: Address | null;
  @Field(User) user?: User | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field([MemberRoleEntry]) roles?: MemberRoleEntry[] | null;
  @Field([MemberDefaultTeam]) default_teams?: MemberDefaultTeam[] | null;

  /** The last name comes first. */
  get full_name(): string {
    return [this.last_name, this.first_name, this.middle_name].filter(Boolean).join(' ').trim();
  }

  get initials(): string {
    return `${this.last_name?.charAt(0) ?? ''}${this.first_name?.charAt(0) ?? ''}`;
  }

  get isAdult(): boolean {
    return (this.age ?? 0) >= ADULT_AGE;
  }

  get wholePlatformRoleIds(): number[] {
    return (this.roles ?? []).filter((entry) => entry.team_group_id === null).flatMap((entry) => entry.role_ids ?? []);
  }

  /** A group of null asks about the whole club, no group about any. */
  doesMemberHaveRole(roleId: number, teamGroupId?: number | null): boolean {
    return (this.roles ?? []).some(
      (entry) =>
        (teamGroupId === undefined || entry.team_group_id === teamGroupId) && !!entry.role_ids?.includes(roleId),
    );
  }
}
