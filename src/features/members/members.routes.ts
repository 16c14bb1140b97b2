import type { Routes } from '@angular/router';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';

/** The acting member's own pages. */
export const membersRoutes: Routes = [
  lazyComponentPageRoute(
    MEMBERS_PAGES.generalMemberProfile,
    () => import('./profile/member-profile-page.component').then((m) => m.MemberProfilePageComponent),
    true,
  ),
  lazyComponentPageRoute(MEMBERS_PAGES.generalMemberProfileUpdate, () =>
    import('./profile/member-profile-update-page.component').then((m) => m.MemberProfileUpdatePageComponent),
  ),
  lazyComponentPageRoute(MEMBERS_PAGES.generalMemberHealthCheckups, () =>
    import('./health-checkups/member-health-checkups-index-page.component').then(
      (m) => m.MemberHealthCheckupsIndexPageComponent,
    ),
  ),
  lazyComponentPageRoute(MEMBERS_PAGES.generalMemberFiles, () =>
    import('./files/member-files-index-page.component').then((m) => m.MemberFilesIndexPageComponent),
  ),
  lazyComponentPageRoute(MEMBERS_PAGES.generalMemberConsents, () =>
    import('./consent-statements/member-consents-index-page.component').then((m) => m.MemberConsentsIndexPageComponent),
  ),
];
