/*
 * Carries a club's settings between the gateway and the app and answers a few questions about
 * them. Fields marked with both format decorators can be written back; the others are only read. A
 * field that was never set is left out of both formats, except for the two with a default, which a
 * create fills in. The getters and `hasEnabled` compute from the current field values and store
 * nothing, so they follow a later change to a field.
 */
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { type FeatureRelevancy, isFeatureEnabled } from '@core/values/feature-relevancy';
import { ClubNotificationsConfiguration } from './club-notifications-configuration';
import { ClubType } from './club-type';
import type { MemberDataField } from './member-data-field';

/** A club's switches and limits. What each one does is decided by the feature that reads it. */
export class ClubConfiguration extends BaseEntity {
  /** One of `ClubType`; a kind unknown to this app stays as it came. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') type?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Array') sport?: string[] | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') allow_login_resurgence?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') allow_default_team_members?: boolean | null;
  /** Above 0 the club takes registrations; only 2 opens them in the app. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') enable_registrations?: number | null;
  /** 2 asks the members to check their personal data. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') enable_member_data_check?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') data_check_age?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') no_robots?: boolean | null;
  /**
   * Not a date but a level, like the other fields of type FeatureRelevancy: 0 is off, while 1 and
   * 2 both count as enabled in `hasEnabled`. The names listed in MemberDataField double as
   * property names here, so the two must be renamed together.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') birth_date?: FeatureRelevancy | null;
  /**
   * Has a create default: a new configuration sends null here even when nothing was set, while an
   * update leaves an unset value out.
   */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') signups_catalog_intro?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') deciding_age?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') nationality?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') birth_number?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') gender?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') address?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') contact_address?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') insurance_company?: FeatureRelevancy | null;
  /**
   * A level as well, not the address of a profile; the same goes for the other profile fields
   * below.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') instagram_profile?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') youtube_profile?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') facebook_profile?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') profile_bio?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') profile_web?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') direct_member_update?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') medical_records?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') use_health_checkups?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') attendance_limit_days?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') send_board_post_email_copy?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') use_qr_payments?: boolean | null;
  /**
   * A level, not an id.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') external_id?: FeatureRelevancy | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') payment_after_maturity_remind_days?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') personal_data_validity_months?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') health_checkup_validity_months?: number | null;
  /** Shows the club's legal name, address and company numbers on its information page. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') show_public_billing_data?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') web_push?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') broadcasting?: boolean | null;
  /** 0: members confirm nothing. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') membership_confirmation_type?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') allow_membership_confirmation_export?: boolean | null;
  /**
   * Arrives with the configuration but belongs to neither format, so a change made here is not
   * sent when the club is saved.
   */
  @Field(ClubNotificationsConfiguration) notifications?: ClubNotificationsConfiguration | null;
  /** The club's general terms and conditions. */
  @Field('String') gtc_url?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') extended_permissions?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') mail_from_address?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') referral_member_account_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') referral_reward?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') notify_management_new_registration?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') covid_age_under_not_watched?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') covid_antigen_valid_for?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') covid_pcr_valid_for?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') representatives_min_count?: number | null;
  /**
   * Read through `isPaymentByCardEnabled`, which passes it on unchanged.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') payment_services?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') restrict_age_access?: boolean | null;
  /** 1 lists the teams of the side menu by their groups. */
  @FieldInCreateFormat(0) @FieldInUpdateFormat() @Field('Number') group_teams_by?: number | null;
  /**
   * From here down the fields are read-only: a value set on them stays in memory and reaches
   * neither a create nor an update.
   */
  @Field('Boolean') allow_member_change_image?: boolean | null;
  @Field('Number') document_file_max_size?: number | null;
  /**
   * Worded as a ban, so leaving it unset means that bulk attendance is allowed.
   */
  @Field('Boolean') disable_bulk_set_attendance?: boolean | null;
  @Field('Boolean') disable_bulk_invitation?: boolean | null;
  /** In minutes. */
  @Field('Number') password_reset_expiration?: number | null;
  @Field('Boolean') show_attendance_stats?: boolean | null;
  @Field('Boolean') show_members_limit?: boolean | null;
  /**
   * Null and missing differ here: `Club.isWebEnabled` takes null as having no web site, but an
   * unset or empty address as having one.
   */
  @Field('String') web_administration_url?: string | null;

  /**
   * Compares the raw text, so a kind unknown to this app, such as "guild", makes this getter and
   * the two below false together. The kind `client` has no getter of its own and does the same.
   */
  get isSportType(): boolean {
    return this.type === ClubType.sport;
  }

  get isNurseryType(): boolean {
    return this.type === ClubType.nursery;
  }

  /**
   * A missing type gives false here, although `clubTranslationVariables` falls back to community
   * when it picks texts.
   */
  get isCommunityType(): boolean {
    return this.type === ClubType.community;
  }

  /**
   * Compares with true instead of negating a default, so false, null and undefined all allow it
   * and only an explicit true forbids it.
   */
  get isBulkAttendanceAllowed(): boolean {
    return this.disable_bulk_set_attendance !== true;
  }

  /** In whole hours. */
  get passwordResetExpirationValue(): number | null {
    // Rounds to the nearest hour: 90 minutes are 1.5 and give 2, 1440 give 24, and 29 give 0. Zero
    // minutes are falsy and yield null like a missing value, so a result of 0 means a real
    // expiration of less than half an hour.
    return this.password_reset_expiration ? Math.round(this.password_reset_expiration / 60) : null;
  }

  /**
   * Hands on the stored value as it is, so a caller may get null or undefined. Both are falsy, but
   * a strict comparison with false misses them.
   */
  get isPaymentByCardEnabled(): boolean | null | undefined {
    return this.payment_services;
  }

  /** Whether the club uses this piece of member data, required or not. */
  hasEnabled(field: `${MemberDataField}`): boolean {
    // The field is looked up by its name at the time of the call. Levels 1 and 2 give true; 0 and
    // a field that was never set give false.
    return isFeatureEnabled(this[field]);
  }
}
