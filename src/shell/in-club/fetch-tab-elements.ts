import type { AfterStartService } from '../start-up/after-start.service';

/** What the first pages of the tabs show as soon as they stand. The pages themselves are loaded with their routes. */
const PARTS: readonly (() => Promise<unknown>)[] = [
  () => import('@features/team-wall/searchbar/touch-post-searchbar.component'),
  () => import('@kit/tabs/touch-tabs.component'),
  () => import('@data-grid/entity-list/entity-list.component'),
];

/** As soon as the first page stands, so that a tap on a tab waits for no code. What doesn't come now comes with the tap. */
export async function fetchTabElements(afterStart: AfterStartService): Promise<void> {
  await afterStart.firstPage;
  await afterStart.whenQuiet();
  await Promise.allSettled(PARTS.map((fetch) => fetch()));
}
