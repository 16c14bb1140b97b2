import { type PageDescriptors, pageIdsOf } from './page-descriptor';

export const INBOX_PAGES = {
  inboxIndex: { id: 'modules.inbox.pages/inbox_index.val', relativePath: 'inbox' },
} as const satisfies PageDescriptors;

export const INBOX_PAGE_IDS = pageIdsOf(INBOX_PAGES);
