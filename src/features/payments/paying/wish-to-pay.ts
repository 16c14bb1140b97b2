/** What may have left an account is asked about under this name, whichever way the payment is paid next. */
export const wishToPay = (paymentId?: number | null): string => `payment ${paymentId}`;
