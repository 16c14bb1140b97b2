import { type PageDescriptors, pageIdsOf } from './page-descriptor';

export const CLUB_MANAGER_PAGES = {
  index: { id: 'modules.club_manager.pages/club_manager_index.val', relativePath: 'club-manager' },
} as const satisfies PageDescriptors;

export const ClubManagerPageIds = pageIdsOf(CLUB_MANAGER_PAGES);
