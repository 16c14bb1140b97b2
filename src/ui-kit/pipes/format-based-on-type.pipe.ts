import { LOCALE_ID, Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat, isFancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';

/** A text for any value: yes or no, a date or a number in the user's language, else the value's own text. */
@Pipe({ name: 'formatBasedOnType' })
export class FormatBasedOnTypePipe implements PipeTransform {
  private readonly transloco = inject(TranslocoService);
  private readonly fancyDate = inject(FancyDateService);
  private readonly localeId = inject(LOCALE_ID);

  transform(value: unknown, dateFormat: string = FancyDateFormat.fancyDate): string | null | undefined {
    if (value === null || value === undefined) return value;
    if (typeof value === 'boolean') return this.transloco.translate('shared/labels.boolean.val', { value });
    if (value instanceof Date) return this.fancyDate.formatDate(value, supportedFormat(dateFormat));
    return typeof value === 'number' ? value.toLocaleString(this.localeId) : String(value);
  }
}

function supportedFormat(format: string): FancyDateFormat {
  if (isFancyDateFormat(format)) return format;
  console.warn('Using unsupported date format');
  return FancyDateFormat.fancyDate;
}
