import type { Routes } from '@angular/router';
import { ErrorPagePath } from '@core/errors/error-page-path';
import { joinUrl } from '@core/lib/join-url';
import { IN_CLUB_SEGMENT } from '@core/pages/app-part';

/** Open without a club. What only makes sense in one is shown there. */
export const errorPagesRoutes: Routes = [
  {
    path: ErrorPagePath.notImplemented,
    loadComponent: () => import('./not-implemented-page.component').then((m) => m.NotImplementedPageComponent),
  },
  {
    path: ErrorPagePath.badServerError,
    loadComponent: () => import('./bad-server-error-page.component').then((m) => m.BadServerErrorPageComponent),
  },
  {
    path: ErrorPagePath.maintenance,
    loadComponent: () => import('./maintenance-error-page.component').then((m) => m.MaintenanceErrorPageComponent),
  },
  {
    path: ErrorPagePath.appInitializationError,
    loadComponent: () =>
      import('./app-initialization-error-page.component').then((m) => m.AppInitializationErrorPageComponent),
  },
  ...[ErrorPagePath.notFound, ErrorPagePath.serverError].map((path) => ({
    path,
    redirectTo: joinUrl('/', IN_CLUB_SEGMENT, path),
  })),
];
