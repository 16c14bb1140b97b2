import type { Routes } from '@angular/router';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { lazyPageRoute } from '@core/pages/page-route';
import { featureToCome } from '../feature-to-come';

/** What the club's staff look after. */
export const administrationRoutes: Routes = [
  lazyPageRoute(MEMBERS_PAGES.managementMembersIndex, () =>
    import('@features/administration/members/members.routes').then((m) => m.managementMembersRoutes),
  ),
  featureToCome(EVENTS_ROUTE_PATHS.managementEventsIndex),
  featureToCome(EVENTS_ROUTE_PATHS.managementSettingsEventCancellationTypesIndex),
];
