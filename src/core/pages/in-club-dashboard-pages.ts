import type { PageDescriptors } from './page-descriptor';

export const IN_CLUB_DASHBOARD_PAGES = {
  dashboard: { id: 'tarnfold_member_app.segments.in_club.pages/dashboard.val', relativePath: 'dashboard' },
} as const satisfies PageDescriptors;
