import { formatCurrency, getCurrencySymbol } from '@angular/common';
import { Injectable, LOCALE_ID, inject } from '@angular/core';
import { isBlank } from '@core/lib/is-blank';

const DIGITS = '0.2-2';
const NO_BREAK_SPACE = '\u00A0';

type Amount = number | string | null | undefined;

/** Writes amounts the way the app's language does. */
@Injectable({ providedIn: 'root' })
export class PrettyCurrencyService {
  private readonly localeId = inject(LOCALE_ID);

  /** Null without a number. Without a currency the amount comes back as it is. */
  getValueWithCurrency(amount: Amount, currencyCode?: string | null): Amount {
    if (isBlank(amount) || Number.isNaN(Number(amount))) return null;
    if (!currencyCode) return amount;
    const symbol = getCurrencySymbol(currencyCode, 'narrow', this.localeId);
    return `${this.formatAmount(Number(amount))} ${symbol}`.replace(/\s/g, NO_BREAK_SPACE).trim();
  }

  /** Whole amounts show no decimals. */
  private formatAmount(amount: number): string {
    const text = formatCurrency(amount, this.localeId, '', undefined, DIGITS).trim();
    return text.endsWith('00') ? text.slice(0, -3) : text;
  }
}
