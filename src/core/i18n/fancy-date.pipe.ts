import { Pipe, type PipeTransform, inject } from '@angular/core';
import { isValidDate } from '@core/lib/is-valid-date';
import { type FancyDateFormat, isFancyDateFormat } from './fancy-date-format';
import { FancyDateService } from './fancy-date.service';

@Pipe({ name: 'fancyDate' })
export class FancyDatePipe implements PipeTransform {
  private readonly fancyDateService = inject(FancyDateService);

  /** Null for a missing date and for one that the gateway sent unreadable. */
  transform(value: Date | null | undefined, format: FancyDateFormat | `${FancyDateFormat}`): string | null {
    if (!isFancyDateFormat(format)) throw new Error('Bad format');
    return isValidDate(value) ? this.fancyDateService.formatDate(value, format) : null;
  }
}
