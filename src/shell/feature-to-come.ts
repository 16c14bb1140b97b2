import type { Route } from '@angular/router';
import type { PageDescriptor } from '@core/pages/page-descriptor';

const loadComponent: Route['loadComponent'] = () =>
  import('./error-pages/not-implemented-in-club-page.component').then((m) => m.NotImplementedInClubPageComponent);

/**
 * The place of a page whose feature is still to come. It says so, under the tab bar that the page will have. When the
 * feature stands, its line in the route table becomes `lazyPageRoute` or `lazyComponentPageRoute`.
 */
export function featureToCome({ relativePath }: PageDescriptor, isLazyLoadedRoot = false): Route {
  return { path: isLazyLoadedRoot ? '' : relativePath, pathMatch: 'full', loadComponent };
}

/** The same for a page that will bring a route table of its own, with everything below it. */
export function featureRoutesToCome({ relativePath }: PageDescriptor): Route {
  return { path: relativePath, children: [{ path: '**', loadComponent }] };
}
