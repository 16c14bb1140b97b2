import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { EntityTransformFormat } from '@core/entity/field-descriptor';
import type { IconName } from '@core/graphics/icon-name';
import { Coordinates } from '@core/records/coordinates';
import { FullAddress } from '@core/records/full-address';
import type { AtomType } from '@core/values/atom-type';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { CovidInfectivity } from './covid-infectivity';
import type { HealthCheckupData } from './health-checkup-data';
import { InsuranceCompany } from './insurance-company';
import { isHealthCheckupExpiringSoon } from './is-health-checkup-expiring-soon';
import { MemberBase } from './member-base';
import { MemberHealthCheckup } from './member-health-checkup';
import { MemberRepresentative } from './member-representative';
import { MemberRepresentativeAction } from './member-representative-action';
import { MemberTag } from './member-tag';
import { MuteNotificationsMode } from './mute-notifications-mode';
import { PersonalDataCheck } from './personal-data-check';
import { UpcomingTeamBirthday } from './upcoming-team-birthday';

const emptyAddress = () => FullAddress.createEmpty().inCreateFormat;
const openRange = () => NullableDateRange.createEmpty().inCreateFormat;

/** The icon behind a member's name in lists of the management. */
export interface AccessStateIcon {
  iconName: IconName;
  color: AtomType;
  /** A translation key. */
  tooltip: string;
}

/** A member of the club, as the member and the club's staff see them. */
export class Member extends MemberBase {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') birthnumber?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_email?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') phone_number?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') medical_records?: string | null;
  @FieldInCreateFormat(emptyAddress)
  @FieldInUpdateFormat()
  @Field(FullAddress)
  override address?: FullAddress | null;
  @FieldInCreateFormat(emptyAddress)
  @FieldInUpdateFormat()
  @Field(FullAddress)
  contact_address?: FullAddress | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Array') member_tag_ids?: number[] | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') club_registration_at?: Date | null;
  /** The member has no birth certificate number. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') birth_number_exception?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') nationality?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') insurance_company_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') contract_expires_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') birthdate?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') watch_health_checkup?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') health_checkup_to?: Date | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_email_private?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_phone_private?: boolean | null;
  /** As a regular member. */
  @FieldInCreateFormat(openRange)
  @FieldInUpdateFormat()
  @Field(NullableDateRange)
  member_range?: NullableDateRange | null;
  /** As one of a team's staff. */
  @FieldInCreateFormat(openRange)
  @FieldInUpdateFormat()
  @Field(NullableDateRange)
  organizer_range?: NullableDateRange | null;
  /** The registration number in an outside database. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') external_id?: string | null;
  @Field('Number') user_id?: number | null;
  @Field('Boolean') registered_online?: boolean | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') last_login_at?: Date | null;
  @Field('DateTime') app_login_at?: Date | null;
  @Field('Boolean') has_health_checkup_pending?: boolean | null;
  @Field('Number') member_import_id?: number | null;
  @Field(PersonalDataCheck) personal_data_check?: PersonalDataCheck | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field('DateTime')
  covid_infectivity_antigen_test_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') covid_infectivity_pcr_test_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') covid_infectivity_recovery_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') covid_infectivity_vaccination_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') covid_infectivity_booster_at?: Date | null;
  /** An administrator of the club. */
  @Field('Boolean') is_admin?: boolean | null;
  @FieldInCreateFormat(MuteNotificationsMode.none)
  @FieldInUpdateFormat()
  @Field('Number')
  mute_notifications?: MuteNotificationsMode | null;
  /** The member's pass at an outside service. */
  @Field('String') yourpass_url?: string | null;
  @Field('Boolean') has_access?: boolean | null;
  @Field('Number') invitations_count?: number | null;
  @Field([MemberTag]) member_tags?: MemberTag[] | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;
  @Field(InsuranceCompany) insurance_company?: InsuranceCompany | null;
  @Field('Boolean') is_representable?: boolean | null;
  @Field([MemberRepresentative]) representatives?: MemberRepresentative[] | null;
  @Field('Number') payments_unpaid_amount_sum?: number | null;
  @Field('Number') payments_paid_count?: number | null;
  @Field('Number') pending_secretariat_requests_count?: number | null;
  @Field('Boolean') my_organizable?: boolean | null;
  @Field(MemberHealthCheckup) last_health_checkup?: MemberHealthCheckup | null;
  @Field('Number') federation_members_count?: number | null;
  @Field('String') referral_code?: string | null;
  @Field('String') referral_url?: string | null;
  @Field('Boolean') can_generate_membership_confirmation?: boolean | null;
  @Field('Boolean') sendInvitation?: boolean | null;
  /** Sent with updates as `representatives`. */
  @Field([MemberRepresentativeAction]) representativesActions?: MemberRepresentativeAction[] | null;
  @Field('String') note?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') internal_note?: unknown;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') watch_covid_infectivity?: boolean | null;
  @Field(CovidInfectivity) covid_infectivity?: CovidInfectivity | null;
  @Field(Coordinates) address_location?: Coordinates | null;
  @Field(Coordinates) contact_address_location?: Coordinates | null;
  @Field(UpcomingTeamBirthday) upcoming_team_birthday?: UpcomingTeamBirthday | null;
  @Field('Number') pending_member_update_secretariat_request_id?: number | null;
  /** When the club asked for a personal-data check by hand. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') manual_check_at?: Date | null;

  /** Nothing for members with an account of their own. */
  get accessStateIcon(): AccessStateIcon | null {
    if (this.has_access) return null;
    return (this.invitations_count ?? 0) > 0
      ? { iconName: 'bullet', color: 'warning', tooltip: 'modules.members/invitations.labels.invitation_sent.val' }
      : { iconName: 'bullet', color: 'danger', tooltip: 'modules.members/invitations.labels.no_invitation.val' };
  }

  /** Negative once the check-up has ended; nothing without an end. */
  get healthCheckupExpiringInDaysCount(): number | undefined {
    return this.health_checkup_to ? differenceInCalendarDays(this.health_checkup_to, new Date()) : undefined;
  }

  get healthCheckupExpiringSoon(): boolean {
    return isHealthCheckupExpiringSoon(this.health_checkup_to);
  }

  get healthCheckupData(): HealthCheckupData {
    return {
      valid_to: this.health_checkup_to,
      is_pending: this.has_health_checkup_pending,
      is_watched: this.watch_health_checkup,
      is_expiring_soon: this.healthCheckupExpiringSoon,
    };
  }

  get isDeleted(): boolean {
    return !!this.deleted_at;
  }

  get isLastPersonalDataCheckPending(): boolean {
    return !!this.personal_data_check?.isLastCheckPending;
  }

  get hasMemberContactProperties(): boolean {
    const contacts = [
      this.phone_number,
      this.contact_email,
      this.address,
      this.contact_address,
      this.facebook_profile,
      this.instagram_profile,
      this.youtube_profile,
    ];
    return contacts.some(Boolean);
  }

  override transform(format: EntityTransformFormat): unknown {
    const body = super.transform(format) as Record<string, unknown>;
    const { representativesActions } = this;
    return format === EntityTransformFormat.update && representativesActions
      ? { ...body, representatives: representativesActions.map((action) => action.inCreateFormat) }
      : body;
  }
}
