import type { Routes } from '@angular/router';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';
import { featureToCome } from '../feature-to-come';

/** Fixed words come before placeholders that would take them for a value. */
export const eventsRoutes: Routes = [
  featureToCome(EVENTS_ROUTE_PATHS.generalEventDetailResolver),
  lazyComponentPageRoute(
    EVENTS_ROUTE_PATHS.generalEventsIndex,
    () => import('@features/events/pages/events-index-page.component').then((m) => m.EventsIndexPageComponent),
    true,
  ),
  featureToCome(EVENTS_ROUTE_PATHS.generalPurposeEventDetail),
  lazyComponentPageRoute(EVENTS_ROUTE_PATHS.generalPurposeEventsIndex, () =>
    import('@features/events/pages/purpose-events-index-page.component').then((m) => m.PurposeEventsIndexPageComponent),
  ),
];
