import { sharedCollection } from '../core/collection.ts';
import { HILLTOP_COLORS, RIVERSIDE_COLORS } from './club-colors.ts';
import { CLUB_CONFIGURATION } from './club-configuration.ts';

export interface Club {
  id: number;
  uuid: string;
  name: string;
  /** With the port of this gateway. */
  domain_name: string;
  app_code: string;
  /** The gateway it lives on. */
  environment: 'production' | 'staging' | 'development';
  latitude: number;
  longitude: number;
  ui_settings: { logo_image_id: number; color_scheme: typeof RIVERSIDE_COLORS; [field: string]: unknown };
  configuration: typeof CLUB_CONFIGURATION & Record<string, unknown>;
  [field: string]: unknown;
}

const COMMON = {
  language_id: 'en',
  language_alpha2: 'en',
  pays_vat: false,
  is_production: true,
  mail_logo_image_id: 1,
  billing_stamp_image_id: null,
  geolocation_visible: true,
  members_limit: 400,
  experimental_features: false,
  created_at: '2019-08-12 09:00:00',
  deleted_at: null,
  modules: [],
};

const LOOKS = {
  logo_image_id: 1,
  app_icon_image_id: 1,
  og_image_id: 1,
  app_logo_image_id: 1,
  icon_image_id: 1,
  sidebar_teams_type: 1,
  hide_powered_by: false,
  hide_club_name_with_logo: false,
};

const riverside = (port: number): Club => ({
  ...COMMON,
  id: 12,
  uuid: '5f0c7a52-3c1e-4b77-9a0e-2d6f4e1b8c12',
  name: 'FC Riverside',
  name_extra: null,
  domain_name: `club-a.localhost:${port}`,
  environment: 'production',
  app_code: '123456',
  country_id: 'gb',
  currency_id: 'GBP',
  billing_currency_id: 'GBP',
  web_url: 'https://riverside.example.org',
  general_description:
    '<p><strong>Football by the river since 1921.</strong></p><p>Eleven teams from the under-sevens to the veterans, one clubhouse, and tea in the stand on every match day. New players are always welcome to a free trial training.</p>',
  registration_perex: 'Come and play with us.',
  registration_note: 'We answer within two days and invite you to a trial training.',
  contact_name: 'Max Hartley',
  contact_email: 'office@riverside.example.org',
  contact_phone: '+441632960112',
  official_name: 'FC Riverside Community Club',
  company_id: '08412345',
  company_vat_id: null,
  billing_address_street: '4 Ferry Lane',
  billing_address_city: 'Riverside',
  billing_address_zip: 'RV4 1FC',
  billing_address_country: 'United Kingdom',
  contact_address_street: '4 Ferry Lane',
  contact_address_city: 'Riverside',
  contact_address_zip: 'RV4 1FC',
  contact_address_country: 'United Kingdom',
  latitude: 51.4613,
  longitude: -0.3037,
  region_id: 1,
  region: { id: 1, name: 'Greater London', country_id: 'gb' },
  members_limit_state: { max: 400, current: 214, severity: 1 },
  ui_settings: {
    ...LOOKS,
    primary_color: '#FFFFFF',
    primary_bg_color: '#0B4F8A',
    secondary_color: '#FFFFFF',
    secondary_bg_color: '#0E7490',
    link_color: '#0B4F8A',
    color_scheme: RIVERSIDE_COLORS,
  },
  configuration: { ...CLUB_CONFIGURATION, sport: ['football'] },
});

const hilltop = (port: number): Club => ({
  ...COMMON,
  id: 34,
  uuid: 'c2a8e9d4-71b6-4f0d-8e35-90ab6cd71f34',
  name: 'Hilltop Athletics',
  name_extra: null,
  domain_name: `club-b.localhost:${port}`,
  environment: 'staging',
  app_code: '345678',
  country_id: 'gb',
  currency_id: 'GBP',
  billing_currency_id: 'GBP',
  web_url: 'https://hilltop.example.org',
  general_description:
    '<p><strong>Run, jump, throw – with the best view in the county.</strong></p><p>We train on the track at the top of Beacon Hill four evenings a week, in groups from eight years up.</p>',
  registration_perex: 'Find your distance.',
  registration_note: 'The first two weeks are free.',
  contact_name: 'Ingrid Solberg',
  contact_email: 'hello@hilltop.example.org',
  contact_phone: '+441632960345',
  official_name: 'Hilltop Athletics Club',
  company_id: '09934567',
  company_vat_id: null,
  billing_address_street: '1 Beacon Road',
  billing_address_city: 'Hilltop',
  billing_address_zip: 'HT1 9AC',
  billing_address_country: 'United Kingdom',
  contact_address_street: '1 Beacon Road',
  contact_address_city: 'Hilltop',
  contact_address_zip: 'HT1 9AC',
  contact_address_country: 'United Kingdom',
  latitude: 51.2712,
  longitude: -0.7504,
  region_id: 2,
  region: { id: 2, name: 'Surrey', country_id: 'gb' },
  members_limit_state: { max: 150, current: 138, severity: 2 },
  ui_settings: {
    ...LOOKS,
    primary_color: '#FFFFFF',
    primary_bg_color: '#7A1F3D',
    secondary_color: '#FFFFFF',
    secondary_bg_color: '#B8400E',
    link_color: '#7A1F3D',
    color_scheme: HILLTOP_COLORS,
  },
  configuration: { ...CLUB_CONFIGURATION, sport: ['athletics'], use_health_checkups: false },
});

export const clubs = sharedCollection<Club>('clubs', ({ world }) => [riverside(world.port), hilltop(world.port)]);
