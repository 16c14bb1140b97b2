import type { Routes } from '@angular/router';
import { lazyComponentPageRoute } from '@core/pages/page-route';
import { PAYMENTS_PAGES } from '@core/pages/payments-pages';

export const paymentsRoutes: Routes = [
  lazyComponentPageRoute(
    PAYMENTS_PAGES.generalPaymentsIndex,
    () => import('./list/payments-index-page.component').then((m) => m.PaymentsIndexPageComponent),
    true,
  ),
  lazyComponentPageRoute(PAYMENTS_PAGES.generalPaymentDetail, () =>
    import('./detail/payment-detail-page.component').then((m) => m.PaymentDetailPageComponent),
  ),
];
