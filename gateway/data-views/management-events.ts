import type { Context } from '../core/context.ts';
import { eventTypes } from '../data/event-kinds.ts';
import { type Event, events, isOver } from '../data/events.ts';
import { ancestorsOf, places } from '../data/places.ts';
import { seasons, teams } from '../data/teams.ts';
import { eventView, isOrganizer } from '../endpoints/events.ts';
import type { DataView } from './data-view.ts';

interface EventRow {
  id: number;
  event: Event;
  [column: string]: unknown;
}

const relation = (name: string) => (row: EventRow, context: Context) =>
  eventView.relations?.[name]?.(row.event, context);

function toRow(event: Event, context: Context): EventRow {
  const { records } = context;
  const { is_for_club, training_group_ids, group_uuid, range } = event;
  const type = records(eventTypes).get(event.event_type_id);
  const place = records(places).get(event.place_id);
  const season = records(seasons).get(event['season_id']);
  const team_id = relation('team_id')({ id: event.id, event }, context) as number[];
  const invited = team_id.map((id) => records(teams).get(id)).filter((team) => !!team);
  return {
    ...event,
    event,
    range_from: range.from,
    range_to: range.to,
    event_type: type?.name,
    has_attendance: !!type?.['has_attendance'],
    real_place: place?.name ?? event.place,
    ancestor_place_id: place ? [place.id, ...ancestorsOf(records(places), place).map(({ model }) => model.id)] : [],
    season: season && { id: season.id, name: season.name },
    team_id,
    team_group_id: invited.map(({ team_group_id }) => team_group_id),
    is_past: isOver(event),
    is_repetitive: !!group_uuid,
    event_targeting: {
      is_for_club,
      is_for_training_groups: training_group_ids.length > 0,
      related_teams: invited.map(({ name }) => name),
    },
  };
}

/** The events that the member plans. */
export const managementEvents: DataView<EventRow> = {
  name: 'management_events',
  columns: [
    { key: 'name', label: 'Name', type: 'String' },
    { key: 'range_from', label: 'From', type: 'DateTime' },
    { key: 'range_to', label: 'To', type: 'DateTime' },
    { key: 'event_targeting', label: 'For', type: 'String', sortable: false },
    { key: 'attendance_state', label: 'Attendants', type: 'Int', sortable: false },
    { key: 'real_place', label: 'Place', type: 'String' },
    { key: 'event_type', label: 'Event type', type: 'String' },
    { key: 'season', label: 'Season', type: 'String', sortable: false },
    { key: 'is_repetitive', label: 'Recurring', type: 'Bool', group: 'Planning', sortable: false },
    { key: 'visible_on_web', label: 'Website', type: 'Bool', group: 'Planning', sortable: false },
    { key: 'created_at', label: 'Created', type: 'DateTime', group: 'Planning' },
  ],
  defaults: { properties: ['name', 'range_from', 'event_targeting', 'attendance_state'], sorts: ['-range_from'] },
  rows: (context) =>
    context
      .records(events)
      .all()
      .filter((event) => isOrganizer(event, context))
      .map((event) => toRow(event, context)),
  search: ['name', 'real_place'],
  filters: {
    season_id: ({ event }, value, { records }) =>
      value === 'all_active'
        ? !!records(seasons).get(event['season_id'])?.['is_active']
        : [value].flat().includes(event['season_id'] ?? null),
  },
  permissions: ({ event }, context) => ({
    ...eventView.permissions?.(event, context),
    'write:41': isOrganizer(event, context) || undefined,
  }),
  extra: Object.fromEntries(
    [
      'related_place',
      'event_type',
      'related_team_ids',
      'training_group_ids',
      'summary',
      'future_events_count',
      'payment_groups',
      'attendance_state',
      'team_ids',
    ].map((name) => [name, relation(name)]),
  ),
  display: { season: ({ season }) => (season as { name: string }).name },
};
