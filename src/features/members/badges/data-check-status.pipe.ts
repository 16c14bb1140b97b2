import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { isPastDate } from '@core/i18n/is-past-date';
import type { ColoredText } from '@core/values/colored-text';
import type { PersonalDataCheck } from '../records/personal-data-check';

/** Until when the last check of the personal data holds, or that the club wants another one. */
@Pipe({ name: 'dataCheckStatus' })
export class DataCheckStatusPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  transform({ next_check_manual, valid_until }: PersonalDataCheck): ColoredText {
    const isOver = !valid_until || isPastDate(valid_until);
    if (next_check_manual && isOver) {
      return { text: this.text('modules.members/labels.personal_data_check_enforced.abbr'), atomType: 'danger' };
    }
    if (!valid_until) return { text: this.text('shared/labels.not_set.val'), atomType: 'neutral' };
    const date = this.dates.formatDate(valid_until, FancyDateFormat.fancyDateTime);
    if (isOver) return { text: date, atomType: 'danger' };
    const to = this.text('shared/labels.to.val').toLowerCase();
    return { text: `${to} ${date}`, atomType: next_check_manual ? 'warning' : 'text' };
  }

  private text(key: string): string {
    return this.translations.translate(key);
  }
}
