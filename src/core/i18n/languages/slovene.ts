/*
 * Supplies the Slovene number rules, date patterns and relative day words. Its own short day names
 * start with Sunday, and that order must be kept.
 */
import locale from '@angular/common/locales/sl';
import { sl } from 'date-fns/locale/sl';
import { createDateFormatter } from '../date-formatter';
import type { LanguageData } from './language-data';

export const slovene: LanguageData = {
  locale,
  dateFormatter: createDateFormatter({
    locale: sl,
    patterns: { systemDate: 'dd.MM.yyyy', fancyDate: 'd. M. yyyy', reducedDate: 'd. M.', yearWeek: "'t.' w/YYYY" },
    shortDayNames: ['ne', 'po', 'to', 'sr', 'če', 'pe', 'so'],
    words: {
      today: 'danes',
      yesterday: 'včeraj',
      tomorrow: 'jutri',
      // Slovene has a dual, so 2 gives "čez 2 dneva" while 3 gives "čez 3 dni".
      daysAhead: (count) => `čez ${count} ${count === 2 ? 'dneva' : 'dni'}`,
      weeksAhead: (count) => `čez ${count} ted.`,
      monthsAhead: (count) => `čez ${count} mes.`,
      yearAhead: 'čez leto ali več',
      // The dual again, in the case that "pred" asks for: "pred 2 dnevoma", but "pred 3 dnevi".
      daysAgo: (count) => `pred ${count} ${count === 2 ? 'dnevoma' : 'dnevi'}`,
      weeksAgo: (count) => `pred ${count} ted.`,
      monthsAgo: (count) => `pred ${count} mes.`,
      yearAgo: 'več kot leto',
    },
  }),
};
