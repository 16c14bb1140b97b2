import type { Routes } from '@angular/router';
import { MEMBER_ACCOUNTS_PAGES } from '@core/pages/member-accounts-pages';
import { lazyComponentPageRoute } from '@core/pages/page-route';

export const memberAccountsRoutes: Routes = [
  lazyComponentPageRoute(
    MEMBER_ACCOUNTS_PAGES.generalMemberAccountsIndex,
    () => import('./member-accounts-index-page.component').then((m) => m.MemberAccountsIndexPageComponent),
    true,
  ),
  lazyComponentPageRoute(MEMBER_ACCOUNTS_PAGES.generalMemberAccountsDetail, () =>
    import('./member-account-detail-page.component').then((m) => m.MemberAccountDetailPageComponent),
  ),
];
