import type { PageDescriptors } from './page-descriptor';

export const PROFILE_SETTINGS_PAGES = {
  profileSettings: {
    id: 'tarnfold_member_app.segments.club_member_profile_settings.pages/profile_settings.val',
    relativePath: 'profile-settings',
  },
} as const satisfies PageDescriptors;
