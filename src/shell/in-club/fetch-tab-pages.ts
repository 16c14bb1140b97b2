import type { AfterStartService } from '../start-up/after-start.service';

/** What the tabs open with, also the elements that come later than their page. */
const PARTS: readonly (() => Promise<unknown>)[] = [
  () => import('@features/teams/list/teams-index-page.component'),
  () => import('@features/team-wall/searchbar/touch-post-searchbar.component'),
  () => import('@features/events/pages/events-index-page.component'),
  () => import('@features/inbox/inbox.routes'),
  () => import('@features/inbox/notifications/notifications-index-page.component'),
  () => import('@kit/tabs/touch-tabs.component'),
  () => import('@data-grid/entity-list/entity-list.component'),
  () => import('@features/home/profile-settings/profile-settings-page.component'),
];

/** As soon as the first page stands, so that a tap on a tab waits for no code. What doesn't come now comes with the tap. */
export async function fetchTabPages(afterStart: AfterStartService): Promise<void> {
  await afterStart.firstPage;
  await afterStart.whenQuiet();
  await Promise.allSettled(PARTS.map((fetch) => fetch()));
}
