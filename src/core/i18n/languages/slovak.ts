/*
 * Supplies the Slovak number rules, date patterns and relative day words, in which only the days
 * ahead vary their noun with the count.
 */
import locale from '@angular/common/locales/sk';
import { sk } from 'date-fns/locale/sk';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

export const slovak: LanguageData = {
  locale,
  dateFormatter: createDateFormatter({
    locale: sk,
    patterns: { systemDate: 'dd.MM.yyyy', fancyDate: 'd. M. yyyy', reducedDate: 'd. M.', yearWeek: "'t.' w/YYYY" },
    words: {
      today: 'dnes',
      yesterday: 'včera',
      tomorrow: 'zajtra',
      // Counts below 5 take "dni" and the rest "dní": 4 gives "o 4 dni", 5 gives "o 5 dní".
      daysAhead: (count) => `o ${count} ${count < 5 ? 'dni' : 'dní'}`,
      weeksAhead: (count) => `o ${count} týž.`,
      monthsAhead: (count) => `o ${count} mes.`,
      yearAhead: 'o rok a viac',
      daysAgo: (count) => `pred ${count} dňami`,
      weeksAgo: (count) => `pred ${count} týž.`,
      monthsAgo: (count) => `pred ${count} mes.`,
      yearAgo: 'viac ako rok',
    },
  }),
};
