import { jwtDecode } from 'jwt-decode';
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { AttachedFile } from '@core/files/records/attached-file';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { Place } from '@features/places/records/place';
import { Season } from '@features/teams/records/season';
import { TeamGroup } from '@features/teams/records/team-group';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { Member } from '../records/member';
import { ClubAccountMovement } from './club-account-movement';
import { SignupAvailability, SignupAvailableCapacity } from './signup-availability';
import { SignupTag } from './signup-tag';

const openRange = (): NullableDateTimeRange => new NullableDateTimeRange({ from: null, to: null });

/** Something that people sign up for: a camp, a course, a new season. */
export class Signup extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.signup;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') public_name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') signup_category_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') short_description?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') description?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') internal_note?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') image_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') season_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') team_group_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') place_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') custom_place?: string | null;
  @FieldInCreateFormat(openRange)
  @FieldInUpdateFormat()
  @Field(NullableDateTimeRange)
  range?: NullableDateTimeRange | null;
  @FieldInCreateFormat(openRange)
  @FieldInUpdateFormat()
  @Field(NullableDateTimeRange)
  enrollment_range?: NullableDateTimeRange | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') capacity_main?: number | null;
  /** For those who wait in case somebody drops out. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') capacity_alt?: number | null;
  @Field('DateTime') archived_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(SignupAvailability) availability?: SignupAvailability | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_signing_active?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') ulid?: string | null;
  @Field(Place) place?: Place | null;
  @Field([SignupTag]) signup_tags?: SignupTag[] | null;
  @Field([AttachedFile]) file_attachments?: AttachedFile[] | null;
  @Field(Season) season?: Season | null;
  @Field('Array') signup_tag_ids?: number[] | null;
  @Field(TeamGroup) team_group?: TeamGroup | null;
  @Field('String') opening_form_id?: string | null;
  @Field(() => SignupParticipant) my_participant?: SignupParticipant | null;
  @Field(SignupAvailableCapacity) available_capacity?: SignupAvailableCapacity | null;
  @Field('Object') total_payment_groups_summary?: unknown;

  get displayName(): string {
    return this.public_name || this.name;
  }

  get hasCapacity(): boolean {
    return !!this.capacity_main || !!this.capacity_alt;
  }

  get totalCapacity(): number {
    return (this.capacity_main ?? 0) + (this.capacity_alt ?? 0);
  }
}

export class SignupParticipantStepState extends BaseEntity {
  @Field('Number') signup_step_id?: number | null;
  @Field('Object') signup_step_participant_record_id?: number | null;
  @Field('Number') status?: number | null;
  @Field('Number') type?: number | null;
  @Field('Object') payment_id?: number | null;
}

/** Somebody who has signed up, member or not. */
export class SignupParticipant extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.signupParticipant;

  @Field('Number') id!: number;
  @Field('Number') signup_id?: number | null;
  @Field('String') signup_ulid?: string | null;
  @Field('String') name?: string | null;
  @Field('String') email?: string | null;
  @Field('Object') member_id?: number | null;
  @Field('Object') club_account_movement_id?: number | null;
  @Field('Object') declined_reason?: string | null;
  @Field('Object') auth_token?: string | null;
  @Field('DateTime') verified_at?: Date | null;
  @Field('DateTime') completed_at?: Date | null;
  @Field('DateTime') declined_at?: Date | null;
  @Field('DateTime') capacity_blocked_until?: Date | null;
  @Field('Number') status?: number | null;
  @Field('Boolean') is_alternate?: boolean | null;
  @Field('Boolean') is_blocking_capacity?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field([SignupParticipantStepState]) step_states?: SignupParticipantStepState[] | null;
  @Field(() => Member) member?: Member | null;
  @Field(ClubAccountMovement) club_account_movement?: ClubAccountMovement | null;
  @Field(() => Signup) signup?: Signup | null;

  /** Whom the link of an invitation names. The gateway checks the token, not the app. */
  static createFromJWT(token: string): SignupParticipant | null {
    try {
      const { jti, sub } = jwtDecode(token);
      return new SignupParticipant({ id: jti, signup_ulid: sub });
    } catch {
      return null;
    }
  }

  get isAnonymized(): boolean {
    return !this.declined_at && !this.club_account_movement_id && !this.member_id;
  }
}
