/*
 * Supplies the Russian number rules, date patterns and relative day words, with one helper that
 * writes the counted days for both the future and the past.
 */
import locale from '@angular/common/locales/ru';
import { ru } from 'date-fns/locale/ru';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

/**
 * Counts below 5 take "дня" and the rest "дней": 3 gives "3 дня", 5 gives "5 дней". The callers
 * add just "через" or "назад".
 */
const days = (count: number): string => `${count} ${count < 5 ? 'дня' : 'дней'}`;

export const russian: LanguageData = {
  locale,
  dateFormatter: createDateFormatter({
    locale: ru,
    patterns: { systemDate: 'dd.MM.yyyy', fancyDate: 'd.M.yyyy', reducedDate: 'd.M.', yearWeek: "'н.' w/YYYY" },
    words: {
      today: 'сегодня',
      yesterday: 'вчера',
      tomorrow: 'завтра',
      daysAhead: (count) => `через ${days(count)}`,
      weeksAhead: (count) => `через ${count} нед.`,
      monthsAhead: (count) => `через ${count} мес.`,
      yearAhead: 'на год или больше',
      daysAgo: (count) => `${days(count)} назад`,
      weeksAgo: (count) => `${count} нед. назад`,
      monthsAgo: (count) => `${count} мес. назад`,
      yearAgo: 'более года',
    },
  }),
};
