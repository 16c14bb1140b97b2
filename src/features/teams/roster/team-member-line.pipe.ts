import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { isValidDate } from '@core/lib/is-valid-date';
import type { TeamMember } from '../records/team-member';

/** What stands under the name: the role in the staff, or the birth date, or the age. */
@Pipe({ name: 'teamMemberLine' })
export class TeamMemberLinePipe implements PipeTransform {
  private readonly dates = inject(FancyDateService);
  private readonly translations = inject(TranslocoService);

  transform({ member, trainer_role }: TeamMember, showTrainerRoleName: boolean): string {
    if (showTrainerRoleName) return trainer_role?.name ?? '';
    const { birthdate, age } = member ?? {};
    if (isValidDate(birthdate)) return this.dates.formatDate(birthdate, FancyDateFormat.fancyDate);
    return typeof age === 'number' ? this.translations.translate('shared/labels.age.val', { years: age }) : '';
  }
}
