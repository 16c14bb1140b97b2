import type { Routes } from '@angular/router';
import { DOCUMENTS_PAGES } from '@core/pages/documents-pages';
import { MEMBER_ACCOUNTS_PAGES } from '@core/pages/member-accounts-pages';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { PAYMENTS_PAGES } from '@core/pages/payments-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { SECRETARIAT_REQUESTS_PAGES } from '@core/pages/secretariat-requests-pages';
import { lazyPageRoute } from '@core/pages/page-route';
import { featureRoutesToCome, featureToCome } from '../feature-to-come';

export const profileSettingsRoutes: Routes = [
  featureToCome(PROFILE_SETTINGS_PAGES.profileSettings, true),
  featureRoutesToCome(MEMBERS_PAGES.generalMemberProfile),
  lazyPageRoute(SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestsIndex, () =>
    import('./secretariat-requests.routes').then((m) => m.secretariatRequestsRoutes),
  ),
  featureRoutesToCome(DOCUMENTS_PAGES.generalDocumentsIndex),
  lazyPageRoute(PAYMENTS_PAGES.generalPaymentsIndex, () =>
    import('@features/payments/payments.routes').then((m) => m.paymentsRoutes),
  ),
  featureRoutesToCome(MEMBER_ACCOUNTS_PAGES.generalMemberAccountsIndex),
];
