import type { RIVERSIDE_COLORS } from './club-colors.ts';
import type { CLUB_CONFIGURATION } from './club-configuration.ts';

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
