import type { Routes } from '@angular/router';
import { SECRETARIAT_REQUESTS_PAGES } from '@core/pages/secretariat-requests-pages';
import { featureToCome } from '../feature-to-come';

export const secretariatRequestsRoutes: Routes = [
  featureToCome(SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestsIndex, true),
  featureToCome(SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestDetail),
];
