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

/** "classic" names the weekdays and the times, "short" gives several days without their times. */
export type DateRangeMode = 'classic' | 'short';

@Pipe({ name: 'dateRange' })
export class DateRangePipe implements PipeTransform {
  private readonly fancyDateService = inject(FancyDateService);
  private readonly transloco = inject(TranslocoService);

  transform(range: DateBounds | null | undefined, mode: DateRangeMode = 'classic'): string {
    const from = isValidDate(range?.from) ? range.from : null;
    const to = isValidDate(range?.to) ? range.to : null;
    const isClassic = mode === 'classic';
    const day = isClassic ? this.dayAndTime : this.date;
    const moment = isClassic ? this.dayAndTime : this.dateTime;

    if (from && to) return isSameDay(from, to) ? `${moment(from)} - ${this.time(to)}` : `${day(from)} - ${day(to)}`;
    if (to) return `${this.transloco.translate('shared/labels.to.val')} ${day(to)}`;
    return from ? moment(from) : '';
  }

  private readonly time = this.formatted(FancyDateFormat.fancyTime);
  private readonly date = this.formatted(FancyDateFormat.fancyDate);
  private readonly dateTime = this.formatted(FancyDateFormat.fancyDateTime);
  private readonly dayAndTime = this.formatted(FancyDateFormat.dayNameShort, FancyDateFormat.fancyDateTime);

  private formatted(...formats: FancyDateFormat[]): (date: Date) => string {
    return (date) => formats.map((format) => this.fancyDateService.formatDate(date, format)).join(' ');
  }
}
