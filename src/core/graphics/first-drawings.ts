import type { IconName } from './icon-name';
import type { IllustrationName } from './illustration-name';

interface Drawings {
  icons: readonly IconName[];
  illustrations: readonly IllustrationName[];
}

/**
 * What the first pages of the tabs show. They come in one file: a slow phone needs as long to ask for a drawing as to draw a
 * row of a list.
 */
export const FIRST_DRAWINGS: Drawings = {
  icons: [
    'app-calendar',
    'app-chevron-forward',
    'app-e-application',
    'app-external-link',
    'app-health',
    'app-member-activity',
    'app-membership-confirmation',
    'app-nomination',
    'app-organizing',
    'app-payments',
    'app-requests',
    'arrow-button-down',
    'attendance-type-check',
    'attendance-type-cross',
    'filter',
    'member-actions-v2-bulk-attendance',
    'member-actions-v2-club-info',
    'member-actions-v2-invite-member',
    'multiple-user',
    'question-in-full-circle',
    'search',
    'team-member-is-assigned',
    'view-1-alt',
    'view-off',
  ],
  illustrations: [
    'app-calendar-fill',
    'app-home-fill',
    'app-member-profile-fill',
    'app-team-outline-fill',
    'inbox-plane-fill',
  ],
};
