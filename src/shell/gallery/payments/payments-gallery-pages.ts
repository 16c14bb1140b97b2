import type { GalleryPage } from '../gallery-page';

export const PAYMENTS_GALLERY_PAGES: readonly GalleryPage[] = [
  { id: 'payments', title: 'Payments', load: () => import('./payments.page').then((m) => m.PaymentsPage) },
  {
    id: 'payment-forms',
    title: 'Forms about payments',
    load: () => import('./payment-forms.page').then((m) => m.PaymentFormsPage),
  },
];
