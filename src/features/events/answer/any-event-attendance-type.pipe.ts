import { Pipe, type PipeTransform } from '@angular/core';
import { AttendanceType } from '../records/attendance-type';
import { AttendanceTypeMeaning } from '../records/attendance-type-meaning';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';

const ownType = (meaning: AttendanceTypeMeaning, icon: string): AttendanceType => new AttendanceType({ meaning, icon });

const COMING = ownType(AttendanceTypeMeaning.yes, 'check');
const MISSING = ownType(AttendanceTypeMeaning.no, 'cross');
const OPEN = ownType(AttendanceTypeMeaning.none, 'question-in-full-circle');

/** What an attendance comes to, whatever the kind of event: a type of the club, or one of our own. */
@Pipe({ name: 'anyEventAttendanceType' })
export class AnyEventAttendanceTypePipe implements PipeTransform {
  transform(attendance: EventAttendance | null | undefined, event: Event | null | undefined): AttendanceType | null {
    if (attendance?.attendance_type) return attendance.attendance_type;
    if (!event) return null;
    if (!attendance) return event.is_past ? MISSING : OPEN;
    const { is_attending = null, is_approved = null } = attendance;
    if (event.isWithoutPurpose) return typeOf(is_attending);
    if (event.isNomination) {
      if (is_approved === false) return MISSING;
      return is_attending && !is_approved ? MISSING : typeOf(is_attending);
    }
    if (!event.isApplication && !event.isOrganizing) return null;
    if (is_approved) return COMING;
    return is_attending === false || event.is_past ? MISSING : typeOf(is_approved);
  }
}

function typeOf(decision: boolean | null): AttendanceType {
  if (decision === null) return OPEN;
  return decision ? COMING : MISSING;
}
