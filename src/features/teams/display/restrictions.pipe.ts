import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { NumberRange } from '@core/values/number-range';

export interface Restrictions {
  gender?: string | null;
  /** Years of birth. */
  yearRange?: NumberRange | null;
}

/** For whom a team or an event is meant, such as "female, 2013–2014". */
@Pipe({ name: 'restrictions' })
export class RestrictionsPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform({ gender, yearRange }: Restrictions, fallsBack = true): string | null {
    const parts = [this.getGenderRestrictionsMessage(gender), this.getBirthRestrictionsMessage(yearRange)];
    const text = parts.filter((part) => part).join(', ');
    if (text) return text;
    return fallsBack ? this.translations.translate('modules.teams/restrictions.labels.no_restrictions.val') : null;
  }

  private getGenderRestrictionsMessage(gender: string | null | undefined): string | null {
    return gender ? this.translations.translate('modules.teams/restrictions.labels.gender.val', { gender }) : null;
  }

  private getBirthRestrictionsMessage(years: NumberRange | null | undefined): string | null {
    const { from, to } = years ?? {};
    if (from && to) return from === to ? String(from) : `${from}–${to}`;
    if (from) return this.translations.translate('modules.teams/restrictions.labels.range_younger.val', { from });
    return to ? this.translations.translate('modules.teams/restrictions.labels.range_older.val', { to }) : null;
  }
}
