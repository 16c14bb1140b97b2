/*
 * Supplies the Polish number rules, date patterns and relative day words. It brings its own short
 * day names, which start with Sunday; their order carries the meaning, so it must be kept.
 */
import locale from '@angular/common/locales/pl';
import { pl } from 'date-fns/locale/pl';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

export const polish: LanguageData = {
  locale,
  dateFormatter: createDateFormatter({
    locale: pl,
    patterns: { systemDate: 'dd.MM.yyyy', fancyDate: 'd.M.yyyy', reducedDate: 'd.M', yearWeek: "'tydz.' w/YYYY" },
    shortDayNames: ['nd', 'pn', 'wt', 'śr', 'cz', 'pt', 'so'],
    words: {
      today: 'dzisiaj',
      yesterday: 'wczoraj',
      tomorrow: 'jutro',
      // "dni" serves 2 as well as 5, so the count picks no form, here or in `daysAgo`.
      daysAhead: (count) => `za ${count} dni`,
      weeksAhead: (count) => `za ${count} tyg.`,
      monthsAhead: (count) => `za ${count} mies.`,
      yearAhead: 'za rok lub później',
      daysAgo: (count) => `${count} dni temu`,
      weeksAgo: (count) => `${count} tyg. temu`,
      monthsAgo: (count) => `${count} mies. temu`,
      yearAgo: 'ponad rok temu',
    },
  }),
};
