import type { Language } from './languages.ts';

/** Sums of decimals are off by a hair. */
export const toCents = (value: number): number => Math.round(value * 100) / 100;

/** A number as the club's software writes it; without a currency it counts points. */
export function formatted(value: number, currency: string | null, language: Language): string {
  const decimals = Number.isInteger(toCents(value)) ? 0 : 2;
  const options = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  const number = new Intl.NumberFormat(language, options).format(toCents(value));
  if (!currency) return number;
  const parts = new Intl.NumberFormat(language, {
    style: 'currency',
    currency,
    currencyDisplay: 'narrowSymbol',
  }).formatToParts(0);
  return `${number}\u00A0${parts.find(({ type }) => type === 'currency')?.value ?? currency}`;
}

export const valueWithText = (value: number, currency: string | null, language: Language) => ({
  value: toCents(value),
  formatted: formatted(value, currency, language),
});

export const money = (value: number, currency: string, language: Language) => ({
  ...valueWithText(value, currency, language),
  currency_id: currency,
});
