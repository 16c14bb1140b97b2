/** What may have left an account is asked about under this name before the payment is paid by card. */
export const wishToPay = (paymentId?: number | null): string => `payment ${paymentId}`;

/** Whoever goes on by card has settled the first name. The account still owes its answer under the second. */
export const wishToPayFromAccount = (paymentId: number): readonly string[] => [
  wishToPay(paymentId),
  `${wishToPay(paymentId)} from an account`,
];
