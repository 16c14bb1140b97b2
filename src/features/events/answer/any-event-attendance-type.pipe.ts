import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { AttendanceType } from '../records/attendance-type';
import { AttendanceTypeMeaning } from '../records/attendance-type-meaning';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';

/** One of our own types, with the key of its name. */
interface OwnType {
  meaning: AttendanceTypeMeaning;
  icon: string;
  label: string;
}

const COMING: OwnType = {
  meaning: AttendanceTypeMeaning.yes,
  icon: 'check',
  label: 'modules.events/presence_status.coming.abbr',
};
const MISSING: OwnType = {
  meaning: AttendanceTypeMeaning.no,
  icon: 'cross',
  label: 'modules.events/presence_status.missing.abbr',
};
const OPEN: OwnType = {
  meaning: AttendanceTypeMeaning.none,
  icon: 'question-in-full-circle',
  label: 'modules.events/presence_status.open.abbr',
};

/** What an attendance comes to, whatever the kind of event: a type of the club, or one of our own. */
@Pipe({ name: 'anyEventAttendanceType' })
export class AnyEventAttendanceTypePipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform(attendance: EventAttendance | null | undefined, event: Event | null | undefined): AttendanceType | null {
    if (attendance?.attendance_type) return attendance.attendance_type;
    const own = event && ownTypeOf(attendance, event);
    return own ? new AttendanceType({ ...own, label: this.translations.translate(own.label) }) : null;
  }
}

function ownTypeOf(attendance: EventAttendance | null | undefined, event: Event): OwnType | null {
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

function typeOf(decision: boolean | null): OwnType {
  if (decision === null) return OPEN;
  return decision ? COMING : MISSING;
}
