import type { PageDescriptors } from './page-descriptor';

export const PUBLIC_PAGES = {
  starter: { id: 'member-app.pages.public.starter', relativePath: 'starter' },
} as const satisfies PageDescriptors;
