import type { EventAttendance } from '../records/event-attendance';

const ENTRIES = [
  'attendance_type_id',
  'note',
  'position_id',
  'trainer_role_id',
  'is_player',
  'is_organizer',
] as const satisfies (keyof EventAttendance)[];

/** What the trainer has entered in a row; somebody with a new note keeps the own answer. Absent fields weren't asked for. */
export function entriesOf(row: EventAttendance, before: EventAttendance): Partial<EventAttendance> {
  const changed = ENTRIES.filter((field) => row[field] !== undefined && row[field] !== (before[field] ?? null));
  return Object.fromEntries(changed.map((field) => [field, row[field]]));
}
