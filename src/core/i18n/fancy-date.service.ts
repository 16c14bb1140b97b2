import { Injectable, LOCALE_ID, inject } from '@angular/core';
import { loadedDateFormatter } from './languages/load-language-data';
import { formatPattern } from './date-formatter';
import type { FancyDateFormat } from './fancy-date-format';

/** Writes dates the same way everywhere, in the language that the app was started in. */
@Injectable({ providedIn: 'root' })
export class FancyDateService {
  private readonly formatter = loadedDateFormatter(inject(LOCALE_ID));

  formatDate(date: Date, format: FancyDateFormat): string {
    const rule = this.formatter.formats[format];
    return typeof rule === 'string' ? formatPattern(date, rule, this.formatter.dateFnsLocale) : rule(date);
  }
}
