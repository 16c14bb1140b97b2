import type { Route, Routes } from '@angular/router';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { lazyComponentPageRoute, lazyPageRoute } from '@core/pages/page-route';

const notHere: Route['loadComponent'] = () =>
  import('../error-pages/not-implemented-in-club-page.component').then((m) => m.NotImplementedInClubPageComponent);

/** What the club's staff look after. */
export const administrationRoutes: Routes = [
  lazyPageRoute(MEMBERS_PAGES.managementMembersIndex, () =>
    import('@features/administration/members/members.routes').then((m) => m.managementMembersRoutes),
  ),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.managementEventsIndex, notHere),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.managementSettingsEventCancellationTypesIndex, notHere),
];
