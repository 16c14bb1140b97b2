import { addMonths } from 'date-fns/addMonths';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { startOfDay } from 'date-fns/startOfDay';

type CountedWords = (count: number) => string;

export interface RelativeDayWords {
  today: string;
  yesterday: string;
  tomorrow: string;
  /** From two days on. */
  daysAhead: CountedWords;
  weeksAhead: CountedWords;
  monthsAhead: CountedWords;
  yearAhead: string;
  daysAgo: CountedWords;
  weeksAgo: CountedWords;
  monthsAgo: CountedWords;
  yearAgo: string;
}

/** How far a day is from today: in days for a week, then in weeks, then in months. Hours don't count. */
export function formatRelativeDay(date: Date, words: RelativeDayWords): string {
  const today = startOfDay(new Date());
  const day = startOfDay(date);
  const days = differenceInCalendarDays(day, today);
  const weeks = Math.trunc(Math.abs(days) / 7);
  const months = Math.max(1, Math.abs(differenceInMonths(day, today)));

  if (days === 0) return words.today;
  if (days === 1) return words.tomorrow;
  if (days === -1) return words.yesterday;
  if (days > 0) {
    if (days < 7) return words.daysAhead(days);
    if (day < addMonths(today, 1)) return words.weeksAhead(weeks);
    return day < addMonths(today, 12) ? words.monthsAhead(months) : words.yearAhead;
  }
  if (days >= -7) return words.daysAgo(-days);
  if (day >= addMonths(today, -1)) return words.weeksAgo(weeks);
  return day >= addMonths(today, -12) ? words.monthsAgo(months) : words.yearAgo;
}
