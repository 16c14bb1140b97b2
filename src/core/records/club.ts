/*
 * Describes a club with its contacts, billing data, appearance and settings, and derives its full
 * name, image addresses and billing address from them. Nested records such as the configuration
 * are built from the same answer as the club. What goes back is decided field by field by the
 * format decorators: a create adds defaults for some unset fields, an update sends only what is
 * set. The image getters all go through `baseUrl`, and so depend on `domain_name`.
 */
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { concatWithOverlap } from '@core/lib/concat-with-overlap';
import { webOrigin } from '@core/lib/web-origin';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { ClubConfiguration } from './club-configuration';
import { ClubUiSettings } from './club-ui-settings';
import { FullAddress } from './full-address';
import { MembersLimitState } from './members-limit-state';
import { Region } from './region';

/**
 * Runs an empty appearance through the create format, so the default is the plain object that is
 * sent and its values stay defined in ClubUiSettings alone.
 */
const defaultUiSettings = () => ClubUiSettings.createEmpty().inCreateFormat;

/** One club as its gateway describes it. */
export class Club extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.club;

  /**
   * Neither `id` nor `uuid` is in a write format, so saving a club's fields does not carry its
   * identity.
   */
  @Field('Number') id!: number;
  @Field('String') uuid!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  /**
   * The source of `baseUrl` and with it of each image address below; changing it moves them all.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') domain_name!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') country_id?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') language_id?: string | null;
  /**
   * Only read; `language_id` is the field to set when the language changes.
   */
  @Field('String') language_alpha2?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') currency_id?: string | null;
  /** The club's own web site; `domain_name` is the one that the gateway runs for it. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') web_url?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') registration_note?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') registration_perex?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') name_extra?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') general_description?: string | null;
  /**
   * A create without an appearance still sends a complete default one. An update without one
   * leaves the key out, but once an appearance is set it is written whole, with defaults for
   * whatever it lacks.
   */
  @FieldInCreateFormat(defaultUiSettings)
  @FieldInUpdateFormat()
  @Field(ClubUiSettings)
  ui_settings?: ClubUiSettings | null;
  /** Pairs a phone with the club. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') app_code?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_email?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_phone?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') official_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') company_id?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') company_vat_id?: string | null;
  /**
   * Unset means false on create, while an update does not mention it.
   */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') pays_vat?: boolean | null;
  /**
   * The billing fields feed `fullContactAddress`; the `contact_address_` fields further down do
   * not.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') billing_address_city?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') billing_address_street?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') billing_address_zip?: string | null;
  /** The country's name, not its id. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') billing_address_country?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_production?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') mail_logo_image_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') billing_currency_id?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_address_city?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_address_street?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_address_zip?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') contact_address_country?: string | null;
  /**
   * These days are declared as "Date", whereas `created_at` is a "DateTime". Both are a Date in
   * TypeScript, so the compiler does not notice when the two are mixed up.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') contract_signed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') consent_signed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') web_contract_signed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') next_charge_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') web_billed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') app_signed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') app_billed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') charge_type?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') charge_amount?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') web_invoice_no?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') section_billed_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') section_invoice_no?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') app_invoice_no?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') billing_stamp_image_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') latitude?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') longitude?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') geolocation_visible?: boolean | null;
  /**
   * To move a club to another region, set this id; the `region` record below is only read.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') region_id?: number | null;
  /**
   * The sources are tried in order and an empty first one is passed over: 200 stays 200, but 0
   * with a state maximum of 150 loads as 150. With neither, the value is undefined and is not
   * sent.
   */
  @FieldInCreateFormat()
  @FieldInUpdateFormat()
  @Field('Number', { loadFrom: ['members_limit', 'members_limit_state.max'] })
  members_limit?: number | null;
  /**
   * Only read. Its `max` also serves as the second source of `members_limit`.
   */
  @Field(MembersLimitState) members_limit_state?: MembersLimitState | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') experimental_features?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field(Region) region?: Region | null;
  /**
   * Unlike the appearance it has no create default, so a new club without a configuration sends
   * none.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ClubConfiguration) configuration?: ClubConfiguration | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Array') modules?: unknown[] | null;

  /**
   * Trimming covers a missing and a blank addition alike: "FC Riverside" with two spaces as its
   * addition stays "FC Riverside", and with "Juniors" it becomes "FC Riverside Juniors".
   */
  get fullName(): string {
    return `${this.name} ${this.name_extra ?? ''}`.trim();
  }

  /**
   * Built from the gateway's domain, not from `web_url`. A localhost name such as
   * club-a.localhost:4200 gets http, other domains https.
   */
  get baseUrl(): string {
    return webOrigin(this.domain_name);
  }

  /**
   * Like the other image getters, it gives an address whether or not the appearance names an
   * image. Joining with overlap keeps a slash at the end of the domain from being doubled.
   */
  get iconImageUrl(): string {
    return concatWithOverlap(this.baseUrl, '/server/icon?resize=128');
  }

  /**
   * Asks for the app logo, not for the `icon` path that the getter above uses.
   */
  get appIconImageUrl(): string {
    return concatWithOverlap(this.baseUrl, '/server/app-logo?fit_canvas=192&border=64');
  }

  get logoImageUrl(): string {
    return concatWithOverlap(this.baseUrl, '/server/logo?fit_canvas=192&border=64');
  }

  /**
   * The same picture as `logoImageUrl`, but resized instead of fitted to a canvas with a border.
   */
  get logoHeroImageUrl(): string {
    return concatWithOverlap(this.baseUrl, '/server/logo?resize=320');
  }

  /** The billing address. */
  get fullContactAddress(): FullAddress {
    // Starts from an empty address so that the caller gets an object even when the club has no
    // billing data.
    const address = FullAddress.createEmpty();
    // Empty texts are skipped like missing ones, so such a part stays unset in the result.
    if (this.billing_address_street) address.street = this.billing_address_street;
    if (this.billing_address_city) address.city = this.billing_address_city;
    if (this.billing_address_zip) address.postal_code = this.billing_address_zip;
    // The name goes to `country_name`, and `country_id` stays unset. A country alone does not make
    // the address count as filled: `isNotEmpty` looks at the register id, city, street and postal
    // code.
    if (this.billing_address_country) address.country_name = this.billing_address_country;
    return address;
  }

  /**
   * Only a null address means no web site. Without a configuration the optional chain gives
   * undefined, which is not null, so the result is true.
   */
  get isWebEnabled(): boolean {
    return this.configuration?.web_administration_url !== null;
  }
}
