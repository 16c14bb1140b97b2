import type { Routes } from '@angular/router';
import { AppPart } from '@core/pages/app-part';
import { DOCUMENTS_PAGES } from '@core/pages/documents-pages';
import { MEMBER_ACCOUNTS_PAGES } from '@core/pages/member-accounts-pages';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { PAYMENTS_PAGES } from '@core/pages/payments-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { SECRETARIAT_REQUESTS_PAGES } from '@core/pages/secretariat-requests-pages';
import { lazyComponentPageRoute, lazyPageRoute, neededSoon } from '@core/pages/page-route';

export const profileSettingsRoutes: Routes = [
  neededSoon(
    lazyComponentPageRoute(
      PROFILE_SETTINGS_PAGES.profileSettings,
      () =>
        import('@features/home/profile-settings/profile-settings-page.component').then(
          (m) => m.ProfileSettingsPageComponent,
        ),
      true,
    ),
  ),
  lazyPageRoute(MEMBERS_PAGES.generalMemberProfile, () =>
    import('@features/members/members.routes').then((m) => m.membersRoutes),
  ),
  lazyPageRoute(SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestsIndex, () =>
    import('@features/requests/requests.routes').then((m) => m.secretariatRequestsRoutes),
  ),
  lazyPageRoute(DOCUMENTS_PAGES.generalDocumentsIndex, () =>
    import('@features/documents/documents.routes').then((m) => m.documentsRoutes),
  ),
  lazyPageRoute(PAYMENTS_PAGES.generalPaymentsIndex, () =>
    import('@features/payments/payments.routes').then((m) => m.paymentsRoutes),
  ),
  lazyPageRoute(MEMBER_ACCOUNTS_PAGES.generalMemberAccountsIndex, () =>
    import('@features/payments/accounts/member-accounts.routes').then((m) => m.memberAccountsRoutes),
  ),
  {
    path: AppPart.management,
    loadChildren: () => import('./administration.routes').then((m) => m.administrationRoutes),
  },
];
