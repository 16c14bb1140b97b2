import { collection } from '../core/collection.ts';
import { dateTimeText, now } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { CANNOT_COME, COACHING, COMING, COMING_LATE, ILL, TRAINING } from './event-kinds.ts';
import { type Event, events, isOver } from './events.ts';
import { members } from './members.ts';
import { representatives } from './representatives.ts';
import { type TeamMember, teamMembers } from './team-members.ts';

/** One member at one event. There is none until the member has answered, or the staff has nominated them. */
export interface Attendance {
  id: number;
  event_id: number;
  member_id: number;
  is_attending: boolean | null;
  attendance_type_id: number | null;
  is_approved: boolean | null;
  is_alternate: boolean | null;
  has_attended: boolean | null;
  is_player: boolean;
  is_organizer: boolean;
  position_id: number | null;
  trainer_role_id: number | null;
  attendance_note: string | null;
  stated_at: string | null;
  confirmed_at: string | null;
  confirmed_by_representative_id: number | null;
  [field: string]: unknown;
}

export const ATTENDANCE_DEFAULTS: Omit<Attendance, 'id' | 'event_id' | 'member_id'> = {
  is_attending: null,
  attendance_type_id: null,
  is_approved: null,
  is_alternate: null,
  has_attended: null,
  is_player: false,
  is_organizer: false,
  position_id: null,
  trainer_role_id: null,
  attendance_note: null,
  note: null,
  stated_at: null,
  stated_by_user_id: null,
  confirmed_at: null,
  confirmed_by_user_id: null,
  confirmed_by_representative_id: null,
  payment_ids: [],
  evaluated_attendance: false,
  extra_amount: null,
  bonus_type: 0,
  bonus_amount: null,
  fee_type: 0,
  fee_amount: null,
  reward_type: 0,
  reward_amount: null,
};

const EXCUSES = ['Dentist, sorry!', 'At grandma’s this week', 'Exam tomorrow', 'Still a sore ankle', 'Working late'];
const SOON = 8 * 86_400_000;
const NOMINATED = 15;

type Row = Partial<Attendance> & Pick<Attendance, 'member_id'>;

export const attendances = collection<Attendance>('event-attendances', ({ records }) => {
  const places = Map.groupBy(records(teamMembers).all(), ({ team_id }) => team_id);
  const parents = new Map(
    records(representatives)
      .all()
      .flatMap(({ id, member_ids }) => member_ids.map((member) => [member, id])),
  );
  /** The people of the accounts answer for themselves: something is always left for them to do. */
  const users = new Set(
    records(members)
      .all()
      .filter(({ user_id }) => user_id)
      .map(({ id }) => id),
  );
  const everybody = records(members).all();
  const rowsOf = (event: Event): Row[] => {
    if (event.is_for_club) return event.purpose === 'none' ? [] : signedUp(event, everybody.map(fromClub));
    const people = event.team_ids.flatMap((team) => places.get(team) ?? []);
    if (event.purpose === 'nomination') return nominated(event, people, users);
    if (event.purpose !== 'none') return signedUp(event, people);
    return answered(event, people, users);
  };
  const rows = records(events)
    .all()
    .flatMap((event) => rowsOf(event).map((row) => ({ event_id: event.id, ...row })));
  const complete = (row: Partial<Attendance> & Row, index: number) => ({
    ...ATTENDANCE_DEFAULTS,
    id: index + 1,
    created_at: now(),
    updated_at: now(),
    ...row,
    // What counts for how often somebody comes.
    usable_for_stats: !!row.stated_at && typeof row.has_attended === 'boolean',
    evaluated_attendance: !!row.has_attended,
    ...(row.confirmed_at && { confirmed_by_representative_id: parents.get(row.member_id) ?? null }),
  });
  return rows.map((row, index) => complete(row, index) as Attendance);
});

type Person = Pick<TeamMember, 'member_id' | 'is_player' | 'is_organizer' | 'position_id' | 'trainer_role_id'>;

const fromClub = ({ id }: { id: number }): Person => ({
  member_id: id,
  is_player: false,
  is_organizer: false,
  position_id: null,
  trainer_role_id: null,
});

const roleOf = ({ member_id, is_player, is_organizer, position_id, trainer_role_id }: Person): Person => ({
  member_id,
  is_player,
  is_organizer,
  position_id,
  trainer_role_id,
});

const isSoon = ({ range }: Event): boolean => new Date(range.from).getTime() < Date.now() + SOON;

const pickFor = (event: Event, { member_id }: Person): Picker => new Picker(event.id * 7919 + member_id);

/** The evening before, or just now. */
function answeredAt({ range }: Event, pick: Picker): string {
  const start = new Date(range.from).getTime() - (1 + pick.whole(70)) * 3_600_000;
  return dateTimeText(new Date(Math.min(start, Date.now() - pick.whole(90) * 60_000)));
}

/** Trainings and meetings. Once the sheet is saved everybody stands on it. */
function answered(event: Event, people: readonly Person[], users: ReadonlySet<number>): Row[] {
  const isSaved = !!event.attendance_saved_at;
  return people.flatMap((person) => {
    const pick = pickFor(event, person);
    const share = isOver(event) ? 0.85 : users.has(person.member_id) ? 0.25 : isSoon(event) ? 0.6 : 0.1;
    if (!isSaved && !pick.chance(share)) return [];
    const isComing = pick.chance(isOver(event) && users.has(person.member_id) ? 0.95 : 0.8);
    const answer = { is_attending: isComing, attendance_note: isComing ? null : pick.one(EXCUSES) };
    const isTraining = event.event_type_id === TRAINING;
    return [
      {
        ...roleOf(person),
        ...answer,
        confirmed_at: answeredAt(event, pick),
        attendance_type_id: isTraining ? typeOf(person, isComing, pick) : null,
        ...(isSaved && { stated_at: event.attendance_saved_at, stated_by_user_id: 10, has_attended: isComing }),
      },
    ];
  });
}

function typeOf({ is_organizer }: Person, isComing: boolean, pick: Picker): number {
  if (!isComing) return pick.chance(0.5) ? ILL : CANNOT_COME;
  if (is_organizer) return COACHING;
  return pick.chance(0.15) ? COMING_LATE : COMING;
}

/** Fifteen of the squad, the last two as substitutes. The people of the accounts are always among them. */
function nominated(event: Event, people: readonly Person[], users: ReadonlySet<number>): Row[] {
  const players = people.filter(({ is_player }) => is_player);
  const first = players.filter(({ member_id }) => users.has(member_id));
  const squad = [...first, ...players.filter((player) => !first.includes(player))].slice(0, NOMINATED);
  return squad.map((person, index) => {
    const pick = pickFor(event, person);
    const hasAnswered = isOver(event) || (!users.has(person.member_id) && isSoon(event) && pick.chance(0.75));
    const isComing = pick.chance(0.9);
    return {
      ...roleOf(person),
      is_approved: true,
      is_alternate: index >= NOMINATED - 2,
      is_attending: hasAnswered ? isComing : null,
      attendance_note: hasAnswered && !isComing ? pick.one(EXCUSES) : null,
      confirmed_at: hasAnswered ? answeredAt(event, pick) : null,
      stated_at: event['created_at'] as string,
      has_attended: isOver(event) ? isComing : null,
    };
  });
}

/** Nearly all places of camps and get-togethers are taken, some of them wait for the office. */
function signedUp(event: Event, people: readonly Person[]): Row[] {
  const others = people.filter(({ member_id }) => member_id >= 200);
  const start = new Picker(event.id).whole(Math.max(1, others.length - (event.capacity_main ?? 0)));
  const wanted = Math.max(0, (event.capacity_main ?? 12) - (event.purpose === 'organizing' ? 3 : 10));
  return others.slice(start, start + wanted).map((person, index) => {
    const pick = pickFor(event, person);
    const isApproved = index % 9 !== 4;
    return {
      ...roleOf(person),
      is_attending: true,
      is_approved: isApproved || null,
      is_alternate: false,
      confirmed_at: answeredAt(event, pick),
      stated_at: isApproved ? now() : null,
    };
  });
}
