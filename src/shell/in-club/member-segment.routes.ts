import { importProvidersFrom } from '@angular/core';
import type { Routes } from '@angular/router';
import { BOARDS_SEGMENT } from '@core/pages/app-part';
import { DRAFTS_PAGES } from '@core/pages/drafts-pages';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { INBOX_PAGES } from '@core/pages/inbox-pages';
import { layoutRoutes } from '@core/pages/layout-routes';
import { lazyComponentPageRoute, lazyPageRoute, neededSoon } from '@core/pages/page-route';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { TEAMS_ROUTE_PATHS } from '@core/pages/teams-pages';
import { ClubInformationModalModule } from '@features/club-access/switching/club-information-contact.service';
import { ModalFormModule } from '@forms/modal-form/modal-form.module';
import { SafelyDeactivatedFormsModule } from '@forms/safe-deactivation/safely-deactivated-forms.module';
import { FilePreviewOpener } from '@kit/file-value/file-preview-opener';
import { ClubMemberSegmentLayoutComponent } from './club-member-segment-layout.component';
import { FilePreviewOpenerOnDemand } from './file-preview-opener-on-demand.service';

/** The pages under the tab bar; the first path segment is the tab. */
export const memberSegmentRoutes: Routes = layoutRoutes(
  [
    lazyComponentPageRoute(IN_CLUB_DASHBOARD_PAGES.dashboard, () =>
      import('@features/home/dashboard/dashboard-page.component').then((m) => m.DashboardPageComponent),
    ),
    neededSoon(
      lazyPageRoute(PROFILE_SETTINGS_PAGES.profileSettings, () =>
        import('./profile-settings.routes').then((m) => m.profileSettingsRoutes),
      ),
    ),
    neededSoon(
      lazyPageRoute(INBOX_PAGES.inboxIndex, () => import('@features/inbox/inbox.routes').then((m) => m.inboxRoutes)),
    ),
    { path: 'notifications', redirectTo: '/in-club/inbox' },
    neededSoon(
      lazyPageRoute(EVENTS_ROUTE_PATHS.generalEventsIndex, () => import('./events.routes').then((m) => m.eventsRoutes)),
    ),
    {
      path: BOARDS_SEGMENT,
      children: [
        // Where the tab itself leads.
        { path: '', pathMatch: 'full', redirectTo: TEAMS_ROUTE_PATHS.generalTeamsIndex.relativePath },
        neededSoon(
          lazyPageRoute(TEAMS_ROUTE_PATHS.generalTeamsIndex, () => import('./walls.routes').then((m) => m.wallsRoutes)),
        ),
        lazyComponentPageRoute(DRAFTS_PAGES.draftsReferenceTypeIndexPage, () =>
          import('@features/team-wall/pages/drafts-reference-type-index-page.component').then(
            (m) => m.DraftsReferenceTypeIndexPageComponent,
          ),
        ),
      ],
    },
    // Addresses of links and of older versions.
    { path: 'teams', redirectTo: 'boards/teams' },
    { path: 'show-event/:eventId', redirectTo: 'events/show-event/:eventId' },
    { path: '', pathMatch: 'full', redirectTo: IN_CLUB_DASHBOARD_PAGES.dashboard.relativePath },
  ],
  {
    layoutComponent: ClubMemberSegmentLayoutComponent,
    providers: [
      importProvidersFrom(
        // Pages and dialogs of this part ask before a touched form disappears.
        SafelyDeactivatedFormsModule.forRoot(),
        ModalFormModule.forRoot(),
        ClubInformationModalModule.forRoot(),
      ),
      { provide: FilePreviewOpener, useClass: FilePreviewOpenerOnDemand },
    ],
  },
);
