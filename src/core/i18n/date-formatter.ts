import { format } from 'date-fns/format';
import { formatDistanceToNow } from 'date-fns/formatDistanceToNow';
import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { isYesterday } from 'date-fns/isYesterday';
import type { Locale } from 'date-fns/locale';
import { type FancyDateFormat } from './fancy-date-format';
import { type RelativeDayWords, formatRelativeDay } from './format-relative-day';

type DateRule = (date: Date) => string;

/** How one language writes dates. */
export interface DateFormatter {
  dateFnsLocale: Locale;
  /** A pattern of the date library, or a rule. */
  formats: Readonly<Record<FancyDateFormat, string | DateRule>>;
}

type PatternFormat = 'systemDate' | 'fancyDate' | 'reducedDate' | 'yearWeek';

export interface DateLanguage {
  locale: Locale;
  patterns: Readonly<Record<PatternFormat, string>>;
  words: RelativeDayWords;
  /** Languages that write weekdays with a capital keep it. */
  hasCapitalDayNames?: boolean;
  /** From Sunday on, where the date library has none of two letters. */
  shortDayNames?: readonly string[];
}

export function createDateFormatter(language: DateLanguage): DateFormatter {
  const { locale, patterns, words, hasCapitalDayNames, shortDayNames } = language;
  const { systemDate, fancyDate, reducedDate } = patterns;
  const write =
    (pattern: string): DateRule =>
    (date) =>
      formatPattern(date, pattern, locale);
  const writeDay = (pattern: string): DateRule =>
    hasCapitalDayNames ? write(pattern) : (date) => write(pattern)(date).toLowerCase();
  const nearby = (pattern: string, otherwise: DateRule): DateRule => {
    return (date) => {
      const day = nearbyDayWord(date, words);
      return day ? `${day} ${write(pattern)(date)}` : otherwise(date);
    };
  };
  const writeShortDay = writeDay('EEEEEE');
  const dayNameShort: DateRule = (date) => shortDayNames?.[date.getDay()] ?? writeShortDay(date);

  return {
    dateFnsLocale: locale,
    formats: {
      ...patterns,
      systemTime: 'HH:mm',
      systemDateTime: `${systemDate} HH:mm`,
      fancyTime: 'H:mm',
      fancyDateTime: `${fancyDate} H:mm`,
      spokenDate: 'PPPP',
      year: 'yyyy',
      dayName: writeDay('EEEE'),
      dayNameShort,
      wiseDateTime: nearby('H:mm', write(`${fancyDate} H:mm`)),
      shortWiseDateTime: nearby('H:mm', (date) => `${dayNameShort(date)} ${write(`${reducedDate} H:mm`)(date)}`),
      relativeTodayOffsetShort: (date) => formatRelativeDay(date, words),
      relativeNowOffsetShort: (date) => formatDistanceToNow(date, { addSuffix: true, locale }),
    },
  };
}

/** Week patterns name the year that the week belongs to, which is another one at the turn of the year. */
export function formatPattern(date: Date, pattern: string, locale: Locale): string {
  return format(date, pattern, { locale, useAdditionalWeekYearTokens: true });
}

function nearbyDayWord(date: Date, words: RelativeDayWords): string | undefined {
  if (isToday(date)) return words.today;
  if (isYesterday(date)) return words.yesterday;
  return isTomorrow(date) ? words.tomorrow : undefined;
}
