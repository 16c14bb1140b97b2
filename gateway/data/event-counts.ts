import type { Attendance } from './attendances.ts';
import type { Event } from './events.ts';
import type { TeamMember } from './team-members.ts';

type Place = Pick<TeamMember, 'member_id' | 'is_player' | 'is_organizer' | 'position_id' | 'trainer_role_id'>;

const isComing = ({ is_attending }: Attendance): boolean => is_attending === true;
const isMissing = ({ is_attending }: Attendance): boolean => is_attending === false;

/** How the answers to an event stand. Each purpose counts in its own way. */
export function summaryOf(event: Event, rows: readonly Attendance[], invited: readonly Place[]): object {
  if (event.purpose === 'none') return simpleSummary(rows, invited);
  const isDenied = ({ is_approved }: Attendance): boolean => is_approved === false;
  const isNomination = event.purpose === 'nomination';
  const isConfirmed = (row: Attendance): boolean => isComing(row) && row.is_approved === true;
  const isWaiting = (row: Attendance): boolean =>
    isNomination ? row.is_approved === true && row.is_attending === null : isComing(row) && row.is_approved === null;
  return {
    total: rows.length,
    ...(isNomination ? {} : { reach: invited.length }),
    ...byPlace(isNomination ? 'nominated' : 'attending', rows.filter(isWaiting)),
    ...byPlace('confirmed', rows.filter(isConfirmed)),
    ...byPlace(
      'declined',
      rows.filter((row) => isMissing(row) && !isDenied(row)),
    ),
    ...byPlace('denied', rows.filter(isDenied)),
    ...byPlace(
      'attended',
      rows.filter(({ has_attended }) => has_attended),
    ),
  };
}

/** Substitutes are counted apart. */
function byPlace(name: string, rows: readonly Attendance[]): object {
  const alternates = rows.filter(({ is_alternate }) => is_alternate).length;
  return { [name]: rows.length - alternates, [`alternates_${name}`]: alternates };
}

function simpleSummary(rows: readonly Attendance[], invited: readonly Place[]): object {
  const players = invited.filter(({ is_player }) => is_player);
  const organizers = invited.filter(({ is_organizer }) => is_organizer);
  const groups = (people: readonly Place[], field: 'position_id' | 'trainer_role_id') =>
    [...Map.groupBy(people, (place) => place[field])].map(([id, group]) => ({ [field]: id, ...counts(rows, group) }));
  return {
    total: counts(rows, invited, rows),
    players: counts(
      rows,
      players,
      rows.filter(({ is_player }) => is_player),
    ),
    organizers: counts(
      rows,
      organizers,
      rows.filter(({ is_organizer }) => is_organizer),
    ),
    positions: groups(players, 'position_id'),
    trainer_roles: groups(organizers, 'trainer_role_id'),
  };
}

/** `others` came along without being invited. */
function counts(rows: readonly Attendance[], invited: readonly Place[], all: readonly Attendance[] = []): object {
  const ids = new Set(invited.map(({ member_id }) => member_id));
  const expected = rows.filter(({ member_id }) => ids.has(member_id));
  const others = all.filter(({ member_id }) => !ids.has(member_id));
  return {
    total_count: ids.size + others.length,
    total_expected: ids.size,
    expected_confirmed: expected.filter(isComing).length,
    expected_declined: expected.filter(isMissing).length,
    other_confirmed: others.filter(isComing).length,
    other_declined: others.filter(isMissing).length,
  };
}

/** How many main places and places for substitutes are taken. */
export function takenPlaces(event: Event, rows: readonly Attendance[]): { main: number; alternate: number } {
  const taken = rows.filter((row) => isComing(row) && row.is_approved !== false);
  const alternate = taken.filter(({ is_alternate }) => is_alternate).length;
  return { main: taken.length - alternate, alternate };
}
