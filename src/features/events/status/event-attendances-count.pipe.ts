import { Pipe, type PipeTransform } from '@angular/core';
import type { Event } from '../records/event';

/** How many stand on the sheet; who keeps it sees the staff of a training beside its players. */
@Pipe({ name: 'eventAttendancesCount' })
export class EventAttendancesCountPipe implements PipeTransform {
  transform({ attendance_state, isTraining }: Event, canManage: boolean): number | string | null | undefined {
    if (!attendance_state) return '';
    const { players, organizers, total } = attendance_state;
    if (!isTraining) return total;
    return canManage ? `${players}/${organizers}` : players;
  }
}
