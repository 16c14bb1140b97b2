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
];
