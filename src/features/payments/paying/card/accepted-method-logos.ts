import { PaymentInstrument } from '../../records/payment-service';

const FOLDER = 'images/payment-methods';

/** The provider first, then what it takes. */
export function acceptedMethodLogos(instruments: readonly PaymentInstrument[]): string[] {
  const accepts = (instrument: PaymentInstrument): boolean => instruments.includes(instrument);
  const names = [
    'gopay',
    ...(accepts(PaymentInstrument.paymentCard) ? ['visa', 'mastercard', 'maestro'] : []),
    ...(accepts(PaymentInstrument.applePay) ? ['apple-pay'] : []),
    ...(accepts(PaymentInstrument.googlePay) ? ['google-pay'] : []),
  ];
  return names.map((name) => `${FOLDER}/${name}.png`);
}
