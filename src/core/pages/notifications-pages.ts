import { type PageDescriptors, pageIdsOf } from './page-descriptor';

export const NOTIFICATIONS_PAGES = {
  generalNotificationsIndex: {
    id: 'modules.notifications.pages/general_notifications_index.val',
    relativePath: 'notifications',
  },
} as const satisfies PageDescriptors;

export const NOTIFICATIONS_PAGE_IDS = pageIdsOf(NOTIFICATIONS_PAGES);
