import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { uncapitalize } from '@core/lib/uncapitalize';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import type { Event } from '../records/event';
import { type AttendOrDecline, attendOrDecline } from './attend-or-decline';

@Pipe({ name: 'nominationAttendanceDropdownItems' })
export class NominationAttendanceDropdownItemsPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform(event: Event, { action }: Pick<AttendOrDecline, 'action'>): DropdownItem[] {
    const text = (key: string): string => uncapitalize(this.translations.translate(key));
    return attendOrDecline({
      attendTitle: text('modules.events/actions.attend_nomination.val'),
      declineTitle: text('modules.events/actions.un_attend_nomination.val'),
      isAttending: event.my_attendance?.is_attending,
      canAttend: event.hasAvailableCapacity,
      action,
    });
  }
}
