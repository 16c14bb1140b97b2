import type { PageDescriptors } from './page-descriptor';

export const IN_CLUB_ERROR_PAGES = {
  notImplementedInClub: {
    id: 'tarnfold_member_app.segments.club.pages/not_implemented.val',
    relativePath: 'not-implemented',
  },
  notFoundInClub: { id: 'tarnfold_member_app.segments.club.pages/not_found.val', relativePath: 'not-found' },
  serverErrorInClub: { id: 'tarnfold_member_app.segments.club.pages/server_error.val', relativePath: 'server-error' },
  maintenanceInClub: { id: 'tarnfold_member_app.segments.club.pages/maintenance.val', relativePath: 'maintenance' },
} as const satisfies PageDescriptors;
