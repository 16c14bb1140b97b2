import type { Routes } from '@angular/router';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { lazyComponentPageRoute, neededSoon } from '@core/pages/page-route';

/** Fixed words come before placeholders that would take them for a value. */
export const eventsRoutes: Routes = [
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.generalEventDetailResolver, () =>
    import('@features/events/pages/event-detail-resolver-page.component').then(
      (m) => m.EventDetailResolverPageComponent,
    ),
  ),
  neededSoon(
    lazyComponentPageRoute(
      EVENTS_ROUTE_PATHS.generalEventsIndex,
      () => import('@features/events/pages/events-index-page.component').then((m) => m.EventsIndexPageComponent),
      true,
    ),
  ),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.generalPurposeEventDetail, () =>
    import('@features/events/pages/event-detail-page.component').then((m) => m.EventDetailPageComponent),
  ),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.generalPurposeEventsIndex, () =>
    import('@features/events/pages/purpose-events-index-page.component').then((m) => m.PurposeEventsIndexPageComponent),
  ),
];
