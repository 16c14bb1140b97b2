import type { Route } from '@angular/router';
import type { PageDescriptor } from '@core/pages/page-descriptor';

/**
 * The place of a page whose feature is still to come. It says so, under the tab bar that the page will have. When the
 * feature stands, its line in the route table becomes `lazyPageRoute` or `lazyComponentPageRoute`.
 */
export function featureToCome(page: PageDescriptor, isLazyLoadedRoot = false): Route {
  return {
    path: isLazyLoadedRoot ? '' : page.relativePath,
    pathMatch: 'full',
    loadComponent: () =>
      import('./error-pages/not-implemented-in-club-page.component').then((m) => m.NotImplementedInClubPageComponent),
  };
}
