import { LOCALE_ID } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { loadLanguageData } from './languages/load-language-data';
import { provideI18nTesting } from './testing/provide-i18n-testing';
import { DateRangePipe } from './date-range.pipe';
import { FancyDateFormat } from './fancy-date-format';
import { FancyDatePipe } from './fancy-date.pipe';
import { FancyDateService } from './fancy-date.service';

/** A Wednesday. */
const NOW = new Date(2024, 4, 15, 15, 0);

async function speak(localeId: string): Promise<FancyDateService> {
  await loadLanguageData(localeId);
  TestBed.configureTestingModule({
    providers: [provideI18nTesting({ 'shared/labels.to.val': 'To' }), { provide: LOCALE_ID, useValue: localeId }],
  });
  return TestBed.inject(FancyDateService);
}

describe('dates', () => {
  beforeEach(() => void vi.useFakeTimers({ now: NOW, toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  const date = new Date(2024, 2, 1, 8, 5);

  it.each([
    ['cs', 'systemDateTime', date, '01.03.2024 08:05'],
    ['en', 'systemDate', date, '01/03/2024'],
    ['cs', 'fancyDateTime', date, '1. 3. 2024 8:05'],
    ['en', 'fancyDateTime', date, '1/3/2024 8:05'],
    ['ru', 'reducedDate', date, '1.3.'],
    ['fr', 'fancyDate', date, '1. 3. 2024'],
    ['cs', 'dayName', date, 'pátek'],
    ['en', 'dayName', date, 'Friday'],
    ['ru', 'dayNameShort', date, 'пт'],
    ['pl', 'dayNameShort', date, 'pt'],
    ['cs', 'wiseDateTime', addDays(NOW, -1), 'včera 15:00'],
    ['en', 'wiseDateTime', date, '1/3/2024 8:05'],
    ['cs', 'shortWiseDateTime', date, 'pá 1. 3. 8:05'],
    ['en', 'relativeNowOffsetShort', addDays(NOW, 3), 'in 3 days'],
    // The week belongs to the new year.
    ['en', 'yearWeek', new Date(2024, 11, 30), 'w. 1/2025'],
  ])('%s writes %s', async (localeId, format, value, expected) => {
    const service = await speak(localeId);
    expect(service.formatDate(value, format as FancyDateFormat)).toBe(expected);
  });

  it.each([
    ['cs', NOW, 'dnes'],
    ['en', addDays(NOW, 1), 'tomorrow'],
    ['cs', addDays(NOW, 4), 'za 4 dny'],
    ['cs', addDays(NOW, 5), 'za 5 dnů'],
    ['cs', addDays(NOW, -2), 'před 2 dny'],
    ['ru', addDays(NOW, -5), '5 дней назад'],
    ['cs', addDays(NOW, 7), 'za 1 týd.'],
    // Not a whole week away by the hour.
    ['en', new Date(2024, 4, 22, 9), 'in 1 wks.'],
    ['en', new Date(2024, 5, 15, 9), 'in 1 mo.'],
    ['en', addDays(NOW, -7), 'before 7 days'],
    ['en', addDays(NOW, -8), 'before 1 wks.'],
    ['en', addMonths(NOW, -3), 'before 3 mo.'],
    ['cs', addMonths(NOW, -13), 'více než rok'],
    ['en', addMonths(NOW, 12), 'in a year or more'],
  ])('%s tells how far %s is from today', async (localeId, value, expected) => {
    const service = await speak(localeId);
    expect(service.formatDate(value, FancyDateFormat.relativeTodayOffsetShort)).toBe(expected);
  });

  it('refuses unknown formats and shows nothing for a missing or unreadable date', async () => {
    await speak('en');
    const pipe = TestBed.runInInjectionContext(() => new FancyDatePipe());

    expect(() => pipe.transform(null, 'iso' as never)).toThrow('Bad format');
    expect(pipe.transform(null, FancyDateFormat.year)).toBeNull();
    expect(pipe.transform(new Date('x'), FancyDateFormat.year)).toBeNull();
    expect(pipe.transform(date, 'year')).toBe('2024');
  });

  const from = new Date(2024, 2, 1, 18);
  const sameDay = new Date(2024, 2, 1, 20);
  const nextDay = new Date(2024, 2, 2, 9);

  it.each([
    [{ from, to: sameDay }, 'Fr 1/3/2024 18:00 - 20:00', '1/3/2024 18:00 - 20:00'],
    [{ from, to: nextDay }, 'Fr 1/3/2024 18:00 - Sa 2/3/2024 9:00', '1/3/2024 - 2/3/2024'],
    [{ from }, 'Fr 1/3/2024 18:00', '1/3/2024 18:00'],
    [{ to: nextDay }, 'To Sa 2/3/2024 9:00', 'To 2/3/2024'],
    [{}, '', ''],
    [null, '', ''],
  ])('writes the range %#', async (range, classic, short) => {
    await speak('en');
    const pipe = TestBed.runInInjectionContext(() => new DateRangePipe());
    expect(pipe.transform(range)).toBe(classic);
    expect(pipe.transform(range, 'short')).toBe(short);
  });

  it.each([
    ['en', 'Friday, 1 March 2024 18:00 - 20:00'],
    ['cs', 'pátek, 1. března 2024 18:00 - 20:00'],
  ] as const)('says a range in words: %s', async (language, words) => {
    await speak(language);
    const pipe = TestBed.runInInjectionContext(() => new DateRangePipe());
    expect(pipe.transform({ from, to: sameDay }, 'spoken')).toBe(words);
  });
});
