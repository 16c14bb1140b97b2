import { type SortKey, sortBy } from '@core/lib/sort-by';
import type { EventAttendance } from './event-attendance';

export interface AttendantsByRole {
  playerMembers: EventAttendance[];
  organizerMembers: EventAttendance[];
  /** Neither. */
  otherMembers: EventAttendance[];
}

type Key = SortKey<EventAttendance>;

const byName: Key = { asc: ({ member }) => member?.full_name };
const byPosition: readonly Key[] = [{ desc: ({ position }) => !!position }, { asc: ({ position }) => position?.order }];
const byTrainerRole: readonly Key[] = [
  { desc: ({ trainer_role }) => !!trainer_role },
  { asc: ({ trainer_role }) => trainer_role?.order },
];

/** For display; who plays and coaches stands in both lists. */
export function groupAttendantsByRole(attendances: readonly (EventAttendance | null | undefined)[]): AttendantsByRole {
  const known = attendances.filter((attendance) => !!attendance);
  return {
    playerMembers: sortBy(known.filter(({ is_player }) => is_player)).by([...byPosition, byName]),
    organizerMembers: sortBy(known.filter(({ is_organizer }) => is_organizer)).by([...byTrainerRole, byName]),
    otherMembers: sortBy(known.filter(({ is_player, is_organizer }) => !is_player && !is_organizer)).by([byName]),
  };
}
