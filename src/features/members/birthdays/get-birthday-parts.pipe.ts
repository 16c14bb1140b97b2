import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, map, of } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { AuthService } from '@session/auth.service';
import type { Member } from '../records/member';
import { nearestBirthday } from './nearest-birthday';

/** "13 y.o." and "in 3 days"; the age only where the club doesn't keep it private. */
@Pipe({ name: 'getBirthdayParts$' })
export class GetBirthdayPartsPipe implements PipeTransform {
  private readonly auth = inject(AuthService);
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  transform({ upcoming_team_birthday: birthday }: Member): Observable<string[]> {
    const date = birthday?.date;
    if (!date) return of([]);
    const when = this.dates.formatDate(nearestBirthday(date), FancyDateFormat.relativeTodayOffsetShort);
    return this.auth.currentSession$.pipe(
      map((session) =>
        session?.club?.configuration?.restrict_age_access
          ? [when]
          : [this.translations.translate<string>('shared/labels.age.val', { years: birthday.age }), when],
      ),
    );
  }
}
