import type { Routes } from '@angular/router';
import { lazyComponentPageRoute } from '@core/pages/page-route';
import { SECRETARIAT_REQUESTS_PAGES } from '@core/pages/secretariat-requests-pages';

export const secretariatRequestsRoutes: Routes = [
  lazyComponentPageRoute(
    SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestsIndex,
    () =>
      import('./list/secretariat-requests-index-page.component').then((m) => m.SecretariatRequestsIndexPageComponent),
    true,
  ),
  lazyComponentPageRoute(SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestDetail, () =>
    import('./detail/secretariat-request-detail-page.component').then((m) => m.SecretariatRequestDetailPageComponent),
  ),
];
