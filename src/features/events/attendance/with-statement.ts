import { changeRecord } from '@core/entity/change-record';
import type { BulkStatement } from '../events-actions.service';
import type { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';

/** The event with what the acting member has answered to many at once; null when it isn't among them. */
export function withStatement(event: Event | null | undefined, statement: BulkStatement): Event | null {
  const { event_ids, attendance_type, attendance_note } = statement;
  if (!event || !event_ids.includes(event.id)) return null;
  const my_attendance = changeRecord(event.my_attendance ?? new EventAttendance(), {
    attendance_type_id: attendance_type.id,
    attendance_type,
    attendance_note,
  });
  return changeRecord(event, { my_attendance });
}
