import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

export const PAYMENTS_PAGES = {
  generalPaymentsIndex: { id: 'modules.payments.pages/general_payments_index.val', relativePath: 'payments' },
  generalPaymentDetail: {
    id: 'modules.payments.pages/general_payment_detail.val',
    relativePath: ':paymentId',
    paramValidators: { paymentId: RouteParamValidators.positiveNumber },
  },
} as const satisfies PageDescriptors;

export const PAYMENTS_PAGE_IDS = pageIdsOf(PAYMENTS_PAGES);
