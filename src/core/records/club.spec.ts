/*
 * Pins down which fields Club and ClubConfiguration send, in what order and with which defaults,
 * and then checks the values they derive. The first block runs the same two tests on both records,
 * driven by the field lists below. A field that is added, removed or moved in a record therefore
 * needs the same change in its list, and in the count when the number of declared fields changes.
 */
import { Club } from './club';
import { ClubConfiguration } from './club-configuration';
import { clubTranslationVariables } from './club-translation-variables';
import { MembersLimitState } from './members-limit-state';

/**
 * What an appearance without any values turns into. The colours are absent because they are never
 * sent, and `color_scheme` because it has no default.
 */
const EMPTY_UI_SETTINGS = {
  logo_image_id: null,
  app_icon_image_id: null,
  sidebar_teams_type: 1,
  hide_powered_by: false,
  hide_club_name_with_logo: false,
  og_image_id: null,
  app_logo_image_id: null,
  icon_image_id: null,
};

/** The fields that are sent on create and on update, in their order; "=" marks a default of the create format. */
const SENT_CLUB_FIELDS = `
  name domain_name country_id language_id currency_id web_url= registration_note= registration_perex= name_extra=
  general_description= ui_settings= app_code= contact_name contact_email contact_phone official_name company_id
  company_vat_id pays_vat= billing_address_city billing_address_street billing_address_zip billing_address_country
  is_production mail_logo_image_id billing_currency_id contact_address_city contact_address_street contact_address_zip
  contact_address_country contract_signed_at consent_signed_at web_contract_signed_at next_charge_at web_billed_at
  app_signed_at app_billed_at charge_type charge_amount web_invoice_no section_billed_at section_invoice_no
  app_invoice_no billing_stamp_image_id latitude longitude geolocation_visible region_id members_limit
  experimental_features configuration modules=`;

/**
 * Leaves out the ten fields that are only read, such as `notifications` and
 * `password_reset_expiration`; they still count towards the 59 declared ones.
 */
const SENT_CONFIGURATION_FIELDS = `
  type sport allow_login_resurgence allow_default_team_members enable_registrations enable_member_data_check
  data_check_age no_robots birth_date signups_catalog_intro= deciding_age nationality birth_number gender address
  contact_address insurance_company instagram_profile youtube_profile facebook_profile profile_bio profile_web
  direct_member_update medical_records use_health_checkups attendance_limit_days send_board_post_email_copy
  use_qr_payments external_id payment_after_maturity_remind_days personal_data_validity_months
  health_checkup_validity_months show_public_billing_data web_push broadcasting membership_confirmation_type
  allow_membership_confirmation_export extended_permissions mail_from_address referral_member_account_id
  referral_reward notify_management_new_registration covid_age_under_not_watched covid_antigen_valid_for
  covid_pcr_valid_for representatives_min_count payment_services restrict_age_access group_teams_by=`;

/**
 * Trimming first matters: the lists begin with a line break, which would otherwise yield an empty
 * first name.
 */
const names = (list: string): string[] => list.trim().split(/\s+/);

// Club declares 59 fields itself and inherits one more; ClubConfiguration declares all of its 59.
describe.each([
  ['Club', Club, SENT_CLUB_FIELDS, 59 + 1],
  ['ClubConfiguration', ClubConfiguration, SENT_CONFIGURATION_FIELDS, 59],
] as const)('fields of %s', (_, record, sentFields, count) => {
  const fields = names(sentFields);

  it('are all declared and sent in their order', () => {
    // Null counts as a set value and is sent, unlike undefined, so this fills each declared field
    // without knowing its type.
    const nothing = Object.fromEntries([...(record.fieldsMap?.keys() ?? [])].map((name) => [name, null]));
    // `members_limit` gets a real number because it is loaded from two places and passes over an
    // empty first one. ClubConfiguration has no such field, and the extra key must not show up in
    // its formats.
    const everyField = { ...nothing, members_limit: 1 };
    const plainNames = fields.map((field) => field.replace('=', ''));
    expect(record.fieldsMap?.size).toBe(count);
    // Comparing arrays of keys checks the order as well as the names.
    expect(Object.keys(new record(everyField).inCreateFormat ?? {})).toEqual(plainNames);
    expect(Object.keys(new record(everyField).inUpdateFormat ?? {})).toEqual(plainNames);
  });

  // An empty record shows the defaults in isolation: a create holds just the fields marked with
  // "=", and an update holds nothing.
  it('have defaults on create only', () => {
    const withDefaults = fields.filter((field) => field.endsWith('=')).map((field) => field.slice(0, -1));
    expect(Object.keys(new record({}).inCreateFormat ?? {})).toEqual(withDefaults);
    expect(new record({}).inUpdateFormat).toEqual({});
  });
});

describe('Club', () => {
  it('sends the appearance whole, and only when there is one to send', () => {
    expect(new Club({}).inCreateFormat?.['ui_settings']).toEqual(EMPTY_UI_SETTINGS);
    // The update names only the logo and a colour, yet the whole appearance comes out: the logo as
    // 5, the other settings as defaults, and the colour not at all.
    const update = new Club({ ui_settings: { logo_image_id: 5, primary_color: 'red' } }).inUpdateFormat;
    expect(update).toEqual({ ui_settings: { ...EMPTY_UI_SETTINGS, logo_image_id: 5 } });
  });

  // A direct quota wins. A quota of 0 is passed over in favour of the state's maximum, 150, and
  // with neither source the field stays undefined.
  it.each([
    [{ members_limit: 200 }, 200],
    [{ members_limit: 0, members_limit_state: { max: 150 } }, 150],
    [{}, undefined],
  ])('reads the quota of %j', (answer, expected) => expect(new Club(answer).members_limit).toBe(expected));

  // The blank addition makes sure that no trailing spaces are left behind the name.
  it.each([
    [undefined, 'FC Riverside'],
    ['  ', 'FC Riverside'],
    ['Juniors', 'FC Riverside Juniors'],
  ])('with the addition %j is called %s', (name_extra, fullName) =>
    expect(new Club({ name: 'FC Riverside', name_extra }).fullName).toBe(fullName),
  );

  // The second case guards against a doubled slash. The last two tell a real localhost name, which
  // gets http and keeps its port, from a domain that merely starts with that word, which gets
  // https.
  it.each([
    ['club.example.org', 'https://club.example.org/server/logo?resize=320'],
    ['club.example.org/', 'https://club.example.org/server/logo?resize=320'],
    ['club-a.localhost:4200', 'http://club-a.localhost:4200/server/logo?resize=320'],
    ['localhost.example.org', 'https://localhost.example.org/server/logo?resize=320'],
  ])('at %s has its logo at %s', (domain_name, logo) => expect(new Club({ domain_name }).logoHeroImageUrl).toBe(logo));

  it('gives its billing address', () => {
    // A club without billing fields still gives an address object, never null, so callers ask
    // `isNotEmpty`.
    expect(new Club({}).fullContactAddress.isNotEmpty).toBe(false);
    expect(new Club({ billing_address_city: 'Brno' }).fullContactAddress).toEqual(
      expect.objectContaining({ city: 'Brno' }),
    );
  });

  // Only an explicit null switches the web site off; an empty text and a missing address both
  // leave it on.
  it.each([
    [{ web_administration_url: null }, false],
    [{ web_administration_url: '' }, true],
    [{}, true],
  ])('has a web site with %j: %s', (configuration, isWebEnabled) =>
    expect(new Club({ configuration }).isWebEnabled).toBe(isWebEnabled),
  );

  // The title uses the case's index, which keeps a whole club record out of the test's name.
  // Without a club, the kind falls back to community and the name to the word "null".
  it.each([
    [null, { clubType: 'community', clubName: 'null' }],
    [new Club({ name: 'A', configuration: { type: 'sport' } }), { clubType: 'sport', clubName: 'A' }],
  ])('gives texts their variables %#', (club, variables) => expect(clubTranslationVariables(club)).toEqual(variables));

  // A severity outside the known ones, such as 4, is shown in the same colour as a missing one.
  it.each([
    [0, 'medium'],
    [3, 'danger'],
    [4, 'text'],
    [undefined, 'text'],
  ])('shows a quota of severity %s in %s', (severity, color) =>
    expect(new MembersLimitState({ severity }).severityColor).toBe(color),
  );
});

describe('ClubConfiguration', () => {
  // 29 and 0 look alike but differ: 29 minutes round down to 0 hours, while 0 minutes count as not
  // set and give null.
  it.each([
    [90, 2],
    [1440, 24],
    [29, 0],
    [0, null],
    [undefined, null],
  ])('rounds %s minutes to %s hours', (password_reset_expiration, hours) =>
    expect(new ClubConfiguration({ password_reset_expiration }).passwordResetExpirationValue).toBe(hours),
  );

  it('knows which member data the club uses', () => {
    // Levels 1 and 2 must both count as used, 0 and the unset `nationality` as unused. The type
    // "guild" is deliberately none of the known kinds.
    const configuration = new ClubConfiguration({ type: 'guild', gender: 1, address: 2, birth_date: 0 });
    expect(configuration.hasEnabled('gender')).toBe(true);
    expect(configuration.hasEnabled('address')).toBe(true);
    expect(configuration.hasEnabled('birth_date')).toBe(false);
    expect(configuration.hasEnabled('nationality')).toBe(false);
    expect(configuration.isSportType || configuration.isNurseryType || configuration.isCommunityType).toBe(false);
  });

  // The unset case matters most: a gateway that does not send the switch must not block the
  // feature.
  it.each([
    [undefined, true],
    [false, true],
    [true, false],
  ])('with bulk attendance disabled %s allows it: %s', (disable_bulk_set_attendance, isAllowed) =>
    expect(new ClubConfiguration({ disable_bulk_set_attendance }).isBulkAttendanceAllowed).toBe(isAllowed),
  );
});
