import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { uncapitalize } from '@core/lib/uncapitalize';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import type { Event } from '../records/event';
import { type AttendOrDecline, attendOrDecline } from './attend-or-decline';

@Pipe({ name: 'simpleEventAttendanceDropdownItems' })
export class SimpleEventAttendanceDropdownItemsPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform(event: Event, { action }: Pick<AttendOrDecline, 'action'>): DropdownItem[] {
    const attendance = event.my_attendance;
    const becomesAlternate =
      event.mainCapacityIsFull && !!event.capacity_alt && (!!attendance?.is_alternate || !attendance?.is_attending);
    const attendTitle = this.text('modules.events/actions.attend_event.val');
    return attendOrDecline({
      attendTitle: becomesAlternate
        ? `${attendTitle} (${this.text('modules.events/labels.alternate.val')})`
        : attendTitle,
      declineTitle: this.text('modules.events/actions.un_attend_event.val'),
      isAttending: attendance?.is_attending,
      canAttend: event.hasAvailableCapacity,
      action,
    });
  }

  private text(key: string): string {
    return uncapitalize(this.translations.translate(key));
  }
}
