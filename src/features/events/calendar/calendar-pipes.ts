import { LOCALE_ID, Pipe, type PipeTransform, inject } from '@angular/core';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameMonth } from 'date-fns/isSameMonth';
import { isToday } from 'date-fns/isToday';
import { isWeekend } from 'date-fns/isWeekend';
import type { DateRange } from '@core/values/date-range';
import type { CalendarDay } from './calendar-day';
import { weekStartOf } from './week-start-of';

@Pipe({ name: 'isToday' })
export class IsTodayPipe implements PipeTransform {
  transform({ date }: CalendarDay): boolean {
    return isToday(date);
  }
}

/** Whether a day belongs to the month that is shown, or only completes a week of it. */
@Pipe({ name: 'isInSelectedMonth' })
export class IsInSelectedMonthPipe implements PipeTransform {
  transform({ date }: CalendarDay, month: number | null | undefined): boolean {
    return date.getMonth() === month;
  }
}

@Pipe({ name: 'isLastDayOfWeek' })
export class IsLastDayOfWeekPipe implements PipeTransform {
  private readonly lastDay = (weekStartOf(inject(LOCALE_ID)) + 6) % 7;

  transform(date: Date): boolean {
    return date.getDay() === this.lastDay;
  }
}

@Pipe({ name: 'isSameDay' })
export class IsSameDayPipe implements PipeTransform {
  transform(first: Date | null | undefined, second: Date | null | undefined): boolean {
    return !!first && !!second && isSameDay(first, second);
  }
}

@Pipe({ name: 'isSameMonth' })
export class IsSameMonthPipe implements PipeTransform {
  transform(first: Date | null | undefined, second: Date | null | undefined): boolean {
    return !!first && !!second && isSameMonth(first, second);
  }
}

@Pipe({ name: 'isEventInSingleMonth' })
export class IsEventInSingleMonthPipe implements PipeTransform {
  transform({ from, to }: DateRange): boolean {
    return !!from && !!to && isSameMonth(from, to);
  }
}

@Pipe({ name: 'isWeekendDay' })
export class IsWeekendDayPipe implements PipeTransform {
  transform({ date }: CalendarDay): boolean {
    return isWeekend(date);
  }
}
