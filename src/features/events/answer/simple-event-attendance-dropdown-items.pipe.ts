import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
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
    const attendTitle = this.lowerCased('modules.events/actions.attend_event.val');
    return attendOrDecline({
      attendTitle: becomesAlternate
        ? `${attendTitle} (${this.lowerCased('modules.events/labels.alternate.val')})`
        : attendTitle,
      declineTitle: this.lowerCased('modules.events/actions.un_attend_event.val'),
      isAttending: attendance?.is_attending,
      canAttend: event.hasAvailableCapacity,
      action,
    });
  }

  private lowerCased(key: string): string {
    return this.translations.translate<string>(key).toLowerCase();
  }
}
