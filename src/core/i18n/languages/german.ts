/*
 * Supplies the German number rules, date patterns and relative day words. The quotes around KW in
 * the week pattern mark it as literal text, so its letters aren't read as date fields.
 */
import locale from '@angular/common/locales/de';
import { de } from 'date-fns/locale/de';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

export const german: LanguageData = {
  locale,
  dateFormatter: createDateFormatter({
    locale: de,
    patterns: { systemDate: 'dd.MM.yyyy', fancyDate: 'd.M.yyyy', reducedDate: 'd.M.', yearWeek: "'KW' w/YYYY" },
    hasCapitalDayNames: true,
    words: {
      today: 'heute',
      yesterday: 'gestern',
      tomorrow: 'morgen',
      // "Tagen" fits both "in" and "vor", so neither direction has to choose a form by count.
      daysAhead: (count) => `in ${count} Tagen`,
      weeksAhead: (count) => `in ${count} Wo.`,
      monthsAhead: (count) => `in ${count} Mon.`,
      yearAhead: 'in einem Jahr oder später',
      daysAgo: (count) => `vor ${count} Tagen`,
      weeksAgo: (count) => `vor ${count} Wo.`,
      monthsAgo: (count) => `vor ${count} Mon.`,
      yearAgo: 'vor über einem Jahr',
    },
  }),
};
