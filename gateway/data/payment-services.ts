import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';

/** A provider of card payments that the club has a contract with. */
export interface PaymentService {
  id: number;
  label: string;
  /** 1 card, 2 and 3 the phones' wallets. */
  instruments: number[];
  settings: { sandbox: boolean };
  is_active: boolean;
  [field: string]: unknown;
}

export const paymentServices = collection<PaymentService>('payment-services', () => [
  {
    id: 1,
    service: 1,
    label: 'Card payments',
    instruments: [1, 2, 3],
    settings: { sandbox: false },
    is_active: true,
    created_at: timeOnDay(-400, '09:00'),
    updated_at: timeOnDay(-400, '09:00'),
  },
]);

export const REQUEST_STATUS = { pending: 0, paid: 1, failed: 2 } as const;

/** A visit to the provider's card page, for one amount. */
export interface PaymentServiceRequest {
  id: number;
  payment_service_id: number;
  payment_id: number;
  amount: number;
  status: (typeof REQUEST_STATUS)[keyof typeof REQUEST_STATUS];
  /** Part of the card page's address. */
  token: string;
  [field: string]: unknown;
}

export const paymentServiceRequests = collection<PaymentServiceRequest>('payment-service-requests');
