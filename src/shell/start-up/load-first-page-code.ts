/**
 * Fetches the code of the page on which most starts end, while the gateway still answers: the router finds it there. When
 * an address leads elsewhere, or the code can't be had, the router loads what it needs.
 */
export function loadFirstPageCode(isLoggedIn: boolean): void {
  const parts = isLoggedIn ? CLUB_PARTS : STARTER_PARTS;
  for (const load of parts) load().catch(() => undefined);
}

const STARTER_PARTS: readonly (() => Promise<unknown>)[] = [
  () => import('@features/club-access/pages/starter-page.component'),
  () => import('@kit/result-page/touch-result-page.component'),
  () => import('@kit/button/touch-button.component'),
];

const CLUB_PARTS: readonly (() => Promise<unknown>)[] = [
  () => import('../in-club/club-segment.routes'),
  () => import('../in-club/member-segment.routes'),
  () => import('../error-pages/not-implemented-in-club-page.component'),
  () => import('@kit/badge/touch-badge.component'),
];
