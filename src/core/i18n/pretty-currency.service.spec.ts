/*
 * Checks how amounts are written in Czech: grouping, rounding to two decimals, dropped zero
 * decimals, and the results for a missing currency or number.
 */
import { LOCALE_ID } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { loadLanguageData } from './languages/load-language-data';
import { PrettyCurrencyService } from './pretty-currency.service';

describe('PrettyCurrencyService', () => {
  it.each([
    [1200, 'CZK', '1 200 Kč'],
    [12.5, 'CZK', '12,50 Kč'],
    ['1234567.891', 'EUR', '1 234 567,89 €'],
    [0, 'XXY', '0 XXY'],
    [100, undefined, 100],
    [Number.NaN, 'CZK', null],
    ['', 'CZK', null],
    [null, 'CZK', null],
  ])('writes %s %s as %s', async (amount, currency, expected) => {
    // Angular needs the Czech number rules registered under "cs" before it can format with that
    // locale id.
    await loadLanguageData('cs');
    TestBed.configureTestingModule({ providers: [{ provide: LOCALE_ID, useValue: 'cs' }] });
    const text = TestBed.inject(PrettyCurrencyService).getValueWithCurrency(amount, currency);
    // The table uses ordinary spaces for legibility, while the service writes no-break ones.
    expect(text).toBe(typeof expected === 'string' ? expected.replaceAll(' ', '\u00A0') : expected);
  });
});
