/*
 * Supplies the English date patterns and relative day words, with day before month as in Britain.
 * It sets no `locale`, so `registerLanguageData` stores just the date formatter and leaves
 * Angular's own English number rules in place.
 */
import { enGB } from 'date-fns/locale/en-GB';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

export const english: LanguageData = {
  dateFormatter: createDateFormatter({
    locale: enGB,
    patterns: { systemDate: 'dd/MM/yyyy', fancyDate: 'd/M/yyyy', reducedDate: 'd/M', yearWeek: "'w.' w/YYYY" },
    hasCapitalDayNames: true,
    words: {
      today: 'today',
      yesterday: 'yesterday',
      tomorrow: 'tomorrow',
      // The noun is a fixed plural: 3 gives "in 3 days".
      daysAhead: (count) => `in ${count} days`,
      weeksAhead: (count) => `in ${count} wks.`,
      monthsAhead: (count) => `in ${count} mo.`,
      yearAhead: 'in a year or more',
      daysAgo: (count) => `before ${count} days`,
      weeksAgo: (count) => `before ${count} wks.`,
      monthsAgo: (count) => `before ${count} mo.`,
      yearAgo: 'over a year',
    },
  }),
};
