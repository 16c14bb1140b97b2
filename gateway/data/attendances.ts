import { collection } from '../core/collection.ts';
import { now } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { events } from './events.ts';
import { members } from './members.ts';

/** What one member has answered to one event; null while they haven't. */
export interface Attendance {
  id: number;
  event_id: number;
  member_id: number;
  is_attending: boolean | null;
  has_attended: boolean | null;
  [field: string]: unknown;
}

const EXCUSES = ['Dentist, sorry!', 'At grandma’s this week', 'Exam tomorrow', 'Still a sore ankle', 'Working late'];

export const attendances = collection<Attendance>('event-attendances', ({ records }) => {
  let id = 0;
  const everybody = records(members).all();
  return records(events)
    .all()
    .filter(({ is_for_club }) => !is_for_club)
    .flatMap((event) =>
      everybody
        .filter(({ team_ids }) => team_ids.some((team) => event.team_ids.includes(team)))
        .map((member) => {
          const pick = new Picker(event.id * 7919 + member.id);
          const isOver = event.range.to < now();
          // The children of the tests' users have something left to answer.
          const isOpen = !isOver && (member.user_id ? pick.chance(0.6) : pick.chance(0.3));
          const is_attending = isOpen ? null : pick.chance(0.78);
          return {
            id: ++id,
            event_id: event.id,
            member_id: member.id,
            is_attending,
            attendance_note: is_attending === false ? pick.one(EXCUSES) : null,
            has_attended: isOver ? !!is_attending && pick.chance(0.95) : null,
            confirmed_at: is_attending === null ? null : now(),
            is_player: true,
            is_organizer: false,
            is_approved: event.purpose === 'nomination' ? true : null,
            is_alternate: false,
          };
        }),
    );
});
