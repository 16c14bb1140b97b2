import { joinPath } from '@core/lib/join-path';

export enum AppPart {
  general = '/',
  management = 'management',
  inbox = 'inbox',
}

/** Everything that needs a selected login. */
export const IN_CLUB_SEGMENT = 'in-club';
export const BOARDS_SEGMENT = 'boards';
export const GUARD_SEGMENT = 'guard';
export const PROFILE_SETTINGS_SEGMENT = 'profile-settings';
export const PUBLIC_SEGMENT = 'public';

const inClub = (segment: string) => joinPath(IN_CLUB_SEGMENT, segment).slice(1);

export const BOARDS_PART = inClub(BOARDS_SEGMENT);
export const GUARD_PART = inClub(GUARD_SEGMENT);
export const PROFILE_SETTINGS_PART = inClub(PROFILE_SETTINGS_SEGMENT);
export const INBOX_PART = inClub(AppPart.inbox);
