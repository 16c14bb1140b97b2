/*
 * Supplies the Czech number rules, date patterns and relative day words, which `loadLanguageData`
 * also draws on for the dates of unknown languages.
 */
import locale from '@angular/common/locales/cs';
import { cs } from 'date-fns/locale/cs';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

export const czech: LanguageData = {
  locale,
  dateFormatter: createDateFormatter({
    locale: cs,
    patterns: { systemDate: 'dd.MM.yyyy', fancyDate: 'd. M. yyyy', reducedDate: 'd. M.', yearWeek: "'t.' w/YYYY" },
    words: {
      today: 'dnes',
      yesterday: 'včera',
      tomorrow: 'zítra',
      // Counts below 5 take "dny" and the rest "dnů": 3 gives "za 3 dny", 5 gives "za 5 dnů".
      daysAhead: (count) => `za ${count} ${count < 5 ? 'dny' : 'dnů'}`,
      weeksAhead: (count) => `za ${count} týd.`,
      monthsAhead: (count) => `za ${count} měs.`,
      yearAhead: 'za rok a více',
      // After "před" the noun keeps one form, so no count is checked here.
      daysAgo: (count) => `před ${count} dny`,
      weeksAgo: (count) => `před ${count} týd.`,
      monthsAgo: (count) => `před ${count} měs.`,
      yearAgo: 'více než rok',
    },
  }),
};
