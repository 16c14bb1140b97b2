/** What the first page of a club is made of. */
const CLUB_PARTS: readonly (() => Promise<unknown>)[] = [
  () => import('../in-club/club-segment.routes'),
  () => import('../in-club/member-segment.routes'),
  () => import('../error-pages/not-implemented-in-club-page.component'),
  () => import('@kit/badge/touch-badge.component'),
];

/**
 * Fetches the code of the page on which most starts with a login end, while the gateway still answers: the router finds it
 * there. When an address leads elsewhere, or the code can't be had, the router loads what it needs.
 */
export function loadClubCode(): void {
  for (const load of CLUB_PARTS) load().catch(() => undefined);
}
