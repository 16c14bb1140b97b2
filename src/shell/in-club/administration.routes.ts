import type { Routes } from '@angular/router';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { lazyComponentPageRoute, lazyPageRoute } from '@core/pages/page-route';

/** What the club's staff look after. */
export const administrationRoutes: Routes = [
  lazyPageRoute(MEMBERS_PAGES.managementMembersIndex, () =>
    import('@features/administration/members/members.routes').then((m) => m.managementMembersRoutes),
  ),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.managementEventsIndex, () =>
    import('@features/administration/events/list/management-events-page.component').then(
      (m) => m.ManagementEventsPageComponent,
    ),
  ),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.managementSettingsEventCancellationTypesIndex, () =>
    import('@features/administration/events/cancellation-types/event-cancellation-types-page.component').then(
      (m) => m.EventCancellationTypesPageComponent,
    ),
  ),
  // The way to all of them starts at the profile page.
  { path: '', pathMatch: 'full', redirectTo: '/in-club/profile-settings' },
];
