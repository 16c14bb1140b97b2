import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { isSameDay } from 'date-fns/isSameDay';
import { isValidDate } from '@core/lib/is-valid-date';
import { FancyDateFormat } from './fancy-date-format';
import { FancyDateService } from './fancy-date.service';

export interface DateBounds {
  from?: Date | null;
  to?: Date | null;
}

/**
 * "classic" names the weekdays and the times, "short" gives several days without their times, "spoken" says the days in
 * words.
 */
export type DateRangeMode = 'classic' | 'short' | 'spoken';

@Pipe({ name: 'dateRange' })
export class DateRangePipe implements PipeTransform {
  private readonly fancyDateService = inject(FancyDateService);
  private readonly transloco = inject(TranslocoService);

  transform(range: DateBounds | null | undefined, mode: DateRangeMode = 'classic'): string {
    const from = isValidDate(range?.from) ? range.from : null;
    const to = isValidDate(range?.to) ? range.to : null;
    const { day, moment } = this.ways[mode];

    if (from && to) return isSameDay(from, to) ? `${moment(from)} - ${this.time(to)}` : `${day(from)} - ${day(to)}`;
    if (to) return `${this.transloco.translate('shared/labels.to.val')} ${day(to)}`;
    return from ? moment(from) : '';
  }

  private readonly time = this.formatted(FancyDateFormat.fancyTime);
  private readonly dayAndTime = this.formatted(FancyDateFormat.dayNameShort, FancyDateFormat.fancyDateTime);
  private readonly spokenDayAndTime = this.formatted(FancyDateFormat.spokenDate, FancyDateFormat.fancyTime);

  /** How to write one of several days, and the only one. */
  private readonly ways: Readonly<Record<DateRangeMode, Record<'day' | 'moment', (date: Date) => string>>> = {
    classic: { day: this.dayAndTime, moment: this.dayAndTime },
    short: {
      day: this.formatted(FancyDateFormat.fancyDate),
      moment: this.formatted(FancyDateFormat.fancyDateTime),
    },
    spoken: { day: this.spokenDayAndTime, moment: this.spokenDayAndTime },
  };

  private formatted(...formats: FancyDateFormat[]): (date: Date) => string {
    return (date) => formats.map((format) => this.fancyDateService.formatDate(date, format)).join(' ');
  }
}
