import { Injectable, Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { Member } from '../records/member';

type BirthData = Pick<Member, 'age' | 'birthdate' | 'deleted_at'>;

/** Tells members of the same name apart: "(*3/5/2010)". Those who have left say so. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'birthData' })
export class BirthDataPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  transform(member: BirthData | null | undefined, { withBrackets = true } = {}): string {
    const text = member ? this.describe(member) : '';
    return text && withBrackets ? `(${text})` : text;
  }

  private describe({ age, birthdate, deleted_at }: BirthData): string {
    const ageText = age === null || age === undefined ? '' : this.translate('shared/labels.age.val', { years: age });
    if (deleted_at) {
      return [ageText, this.translate('modules.members/labels.deactivated_member.val')].filter(Boolean).join(', ');
    }
    return birthdate ? `*${this.dates.formatDate(birthdate, FancyDateFormat.fancyDate)}` : ageText;
  }

  private translate(key: string, variables?: object): string {
    return this.translations.translate(key, variables);
  }
}
