import type { Context } from '../core/context.ts';
import { attendances } from '../data/attendances.ts';
import { attendanceTypes, eventTypes } from '../data/event-kinds.ts';
import { events } from '../data/events.ts';
import { members } from '../data/members.ts';
import { places } from '../data/places.ts';
import { teams } from '../data/teams.ts';

const rowsOfEvents = ({ records }: Context) =>
  records(events)
    .all()
    .map(({ id, name, range, event_type_id, place_id, place, team_ids }) => ({
      id,
      name,
      range_from: range.from,
      range_to: range.to,
      team_id: team_ids,
      type: records(eventTypes).get(event_type_id)?.name,
      place: records(places).get(place_id)?.name ?? place,
      teams: team_ids.map((team) => records(teams).get(team)?.name).join(', '),
    }));

/** The club's events as a table, for exports. */
export const eventsTable = {
  name: 'events',
  columns: [
    { key: 'name', label: 'Name', type: 'String' },
    { key: 'type', label: 'Type', type: 'String' },
    { key: 'range_from', label: 'From', type: 'DateTime' },
    { key: 'range_to', label: 'To', type: 'DateTime' },
    { key: 'place', label: 'Place', type: 'String' },
    { key: 'teams', label: 'Teams', type: 'String' },
  ],
  defaults: { properties: ['name', 'type', 'range_from', 'range_to', 'place', 'teams'], sorts: ['range_from'] },
  rows: rowsOfEvents,
};

/** Who came to them. */
export const eventAttendancesTable = {
  name: 'event_attendances',
  columns: [
    { key: 'event', label: 'Event', type: 'String' },
    { key: 'event_range_from', label: 'From', type: 'DateTime' },
    { key: 'member', label: 'Member', type: 'String' },
    { key: 'answer', label: 'Attendance', type: 'String' },
  ],
  defaults: { properties: ['event', 'event_range_from', 'member', 'answer'], sorts: ['event_range_from'] },
  rows: (context: Context) => {
    const { records } = context;
    const known = new Map(rowsOfEvents(context).map((event) => [event.id, event]));
    return records(attendances)
      .all()
      .map(({ event_id, member_id, attendance_type_id }) => {
        const event = known.get(event_id);
        const member = records(members).get(member_id);
        return {
          event: event?.name,
          event_range_from: event?.range_from,
          event_range_to: event?.range_to,
          event_team_id: event?.team_id ?? [],
          member: `${member?.last_name} ${member?.first_name}`,
          answer: records(attendanceTypes).get(attendance_type_id)?.label,
        };
      });
  },
};
