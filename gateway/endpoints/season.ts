import type { Context } from '../core/context.ts';
import { crud } from '../core/crud.ts';
import { now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { type Attendance, attendances } from '../data/attendances.ts';
import { type Event, eventTypes, events } from '../data/events.ts';
import { type Member, members } from '../data/members.ts';
import { places } from '../data/places.ts';

const eventView: View<Event> = {
  search: ['name', 'description'],
  relations: {
    event_type: ({ event_type_id }, { records }) => records(eventTypes).get(event_type_id),
    related_place: ({ place_id }, { records }) => records(places).get(place_id),
    related_team_ids: ({ team_ids }) => team_ids,
    payment_group_ids: () => [],
    attachments: () => [],
    my_attendance: ({ id }, context) => attendanceOf(context, id, context.member.id),
  },
  permissions: () => ({ read: true, attend: true }),
};

/** The season as members read it. */
export const routes: RouteTable = {
  'GET events': needs('events', 'read', (context) => listed(context, ownEvents(context), eventView)),
  'GET events/{id}': needs('events', 'read', (context) =>
    shown(context, found(ownEvents(context), context), eventView),
  ),
  'GET events/{id}/attendances': needs('events', 'read', (context) => {
    const event = found(ownEvents(context), context);
    const answers = context
      .records(attendances)
      .all()
      .filter(({ event_id }) => event_id === event.id);
    return listed(context, answers, attendanceView);
  }),
  'PATCH events/{id}/attendances/{member}': needs('events', 'read', answerEvent),
  'GET event-types': (context) => listed(context, context.records(eventTypes).all()),

  ...crud('management/event-types', { collection: eventTypes, module: 'events', required: ['name'] }),
};

const attendanceView: View<Attendance> = {
  relations: {
    member: ({ member_id }, { records }) => records(members).get(member_id),
    event: ({ event_id }, { records }) => records(events).get(event_id),
  },
};

/** The club's events and those of the member's teams. */
const ownEvents = ({ records, member, user }: Context): Event[] =>
  records(events)
    .all()
    .filter((event) => user.is_admin || event.is_for_club || isOnTeam(member, event));

const isOnTeam = ({ team_ids }: Member, event: Event): boolean =>
  event.team_ids.some((team) => team_ids.includes(team));

function found<T extends { id: number }>(records: T[], { params }: Context): T {
  const record = records.find(({ id }) => String(id) === params.id);
  if (!record) throw new Refusal('NotFound');
  return record;
}

const attendanceOf = ({ records }: Context, eventId: number, memberId: number): Attendance | null =>
  records(attendances)
    .all()
    .find(({ event_id, member_id }) => event_id === eventId && member_id === memberId) ?? null;

/** Coming or not: the answer that parents give most. */
function answerEvent(context: Context) {
  const { user, params, body, records } = context;
  const memberId = Number(params.member);
  const event = found(ownEvents(context), context);
  if (!user.member_ids.includes(memberId) && !user.is_admin) throw new Refusal('Unauthorized');
  const known = attendanceOf(context, event.id, memberId);
  const answer = {
    ...body,
    event_id: event.id,
    member_id: memberId,
    confirmed_at: now(),
    confirmed_by_user_id: user.id,
  };
  return known
    ? records(attendances).put(known.id, answer)
    : records(attendances).add({ is_attending: null, has_attended: null, ...answer });
}
