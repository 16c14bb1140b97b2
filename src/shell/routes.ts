import type { Routes } from '@angular/router';
import { CLUB_MANAGER_PAGES } from '@core/pages/club-manager-pages';
import { IN_CLUB_SEGMENT, PUBLIC_SEGMENT } from '@core/pages/app-part';
import { MEMBER_INVITATION_PAGES } from '@core/pages/member-invitation-pages';
import { lazyComponentPageRoute, lazyPageRoute, pageRoute } from '@core/pages/page-route';
import { PREFERENCES_PAGES } from '@core/pages/preferences-pages';
import { PUBLIC_PAGES } from '@core/pages/public-pages';
import { deselectUserInClubGuard } from '@features/club-access/my-clubs/deselect-user-in-club.guard';
import { StarterPageComponent } from '@features/club-access/pages/starter-page.component';
import { noStoredClubsGuard } from '@session/guards/no-stored-clubs.guard';
import { selectedUserInClubGuard } from '@session/guards/selected-user-in-club.guard';
import { storedClubsGuard } from '@session/guards/stored-clubs.guard';
import { startPath } from './start-path';

/** The way into the app: a phone without clubs, "My clubs", or the club of the selected login. */
export const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: startPath },
  // Where a logout leads that didn't start the app anew.
  { path: 'login', redirectTo: '/' },
  { path: 'errors', loadChildren: () => import('./error-pages/error-pages.routes').then((m) => m.errorPagesRoutes) },
  {
    path: PUBLIC_SEGMENT,
    canActivate: [noStoredClubsGuard],
    children: [
      pageRoute(PUBLIC_PAGES.starter, StarterPageComponent),
      { path: '', pathMatch: 'full', redirectTo: PUBLIC_PAGES.starter.relativePath },
    ],
  },
  {
    path: CLUB_MANAGER_PAGES.index.relativePath,
    canActivate: [storedClubsGuard, deselectUserInClubGuard],
    children: [
      lazyComponentPageRoute(
        CLUB_MANAGER_PAGES.index,
        () =>
          import('@features/club-access/pages/club-manager-index-page.component').then(
            (m) => m.ClubManagerIndexPageComponent,
          ),
        true,
      ),
    ],
  },
  lazyPageRoute(MEMBER_INVITATION_PAGES.invitationDetail, () =>
    import('@features/club-access/invitation/invitation.routes').then(
      (m) => m.TARNFOLD_MEMBER_APP_INVITATIONS_MODULE_ROUTES,
    ),
  ),
  {
    path: IN_CLUB_SEGMENT,
    canActivate: [selectedUserInClubGuard],
    loadChildren: () => import('./in-club/club-segment.routes').then((m) => m.clubSegmentRoutes),
  },
  lazyComponentPageRoute(PREFERENCES_PAGES.index, () =>
    import('@features/home/preferences/preferences-index-page.component').then((m) => m.PreferencesIndexPageComponent),
  ),
  { path: '**', redirectTo: '/in-club/not-implemented' },
];
