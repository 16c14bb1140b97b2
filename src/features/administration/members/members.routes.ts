import type { Routes } from '@angular/router';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';

/** The club's people, as its staff look after them. */
export const managementMembersRoutes: Routes = [
  lazyComponentPageRoute(
    MEMBERS_PAGES.managementMembersIndex,
    () => import('./list/management-members-page.component').then((m) => m.ManagementMembersPageComponent),
    true,
  ),
  lazyComponentPageRoute(MEMBERS_PAGES.managementMembersRepresentatives, () =>
    import('../representatives/management-representatives-page.component').then(
      (m) => m.ManagementRepresentativesPageComponent,
    ),
  ),
  // Any word would do for an id, so this one comes last.
  lazyComponentPageRoute(MEMBERS_PAGES.managementMemberDetail, () =>
    import('./detail/management-member-detail-page.component').then((m) => m.ManagementMemberDetailPageComponent),
  ),
];
