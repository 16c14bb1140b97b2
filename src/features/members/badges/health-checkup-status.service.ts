import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { isPastDay } from '@core/i18n/is-past-day';
import type { AtomType } from '@core/values/atom-type';
import type { ColoredText } from '@core/values/colored-text';
import type { HealthCheckupData } from '../records/health-checkup-data';

/** Says in a word or two how it stands with a medical check-up. */
@Injectable({ providedIn: 'root' })
export class HealthCheckupStatusService {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  getStatus(data: HealthCheckupData, useSystemDate = false): ColoredText {
    const { valid_to, is_watched, is_pending, is_expiring_soon } = data;
    if (is_watched !== true) return this.write('modules.members/medical_checkups.labels.not_watched.val', 'medium');
    if (is_pending === true) return this.write('modules.members/medical_checkups.labels.pending.val', 'warning');
    if (!valid_to) return this.write('modules.members/medical_checkups.labels.not_submitted.val', 'danger');
    if (isPastDay(valid_to)) return this.write('modules.members/medical_checkups.labels.invalid.val', 'danger');
    const format = useSystemDate ? FancyDateFormat.systemDate : FancyDateFormat.fancyDate;
    const to = this.translations.translate<string>('shared/labels.to.val').toLowerCase();
    return {
      text: `${to} ${this.dates.formatDate(valid_to, format)}`,
      atomType: is_expiring_soon ? 'warning' : 'text',
    };
  }

  private write(key: string, atomType: AtomType): ColoredText {
    return { text: this.translations.translate(key), atomType };
  }
}
