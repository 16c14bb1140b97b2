import { created } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { crud } from '../core/crud.ts';
import { dateTimeText, now } from '../core/dates.ts';
import type { Body } from '../core/json-body.ts';
import type { Filter } from '../core/list-query.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { hasRight, needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { matches } from '../core/select.ts';
import { ATTENDANCE_DEFAULTS, attendances } from '../data/attendances.ts';
import { type CancellationType, attendanceTypes, cancellationTypes, eventTypes } from '../data/event-kinds.ts';
import { EVENT_DEFAULTS, type Event, events } from '../data/events.ts';
import { ancestorsOf, places } from '../data/places.ts';
import { tellInvited } from './event-news.ts';
import { attendanceView, eventView, isOrganizer, laterThan, money, sheetOf } from './events.ts';

const planned = (context: Context): Event[] =>
  context
    .records(events)
    .all()
    .filter((event) => isOrganizer(event, context));

function plannedOne(context: Context): Event {
  const event = context.record(events, context.params['id']);
  if (!isOrganizer(event, context)) throw new Refusal('Unauthorized');
  return event;
}

/** The event, and the later ones of its repetition when the address asks for them. */
const reached = (event: Event, context: Context): Event[] =>
  context.search.has('with_future_events') ? [event, ...laterThan(event, context)] : [event];

const answered = (context: Context, changed: readonly Event[]) => ({
  data: changed.map((event) => shown(context, event, eventView)),
});

/** Amounts come as numbers; who is told, and how often it repeats, is no part of the event. */
function stored(body: Body, context: Context): Partial<Event> {
  const { notify: _notify, period_type: _period, repetition_end: _end, attendants: _attendants, ...fields } = body;
  const amounts = ['bonus_amount', 'fee_amount'].filter((name) => name in fields);
  const { attachments } = fields as { attachments?: object[] };
  return {
    ...fields,
    ...Object.fromEntries(amounts.map((name) => [name, money(fields[name], context)])),
    ...(attachments && { attachments: attachments.map((one, index) => ({ ...one, id: index + 1 })) }),
  };
}

function checked(body: Body): void {
  const { from, to } = (body['range'] ?? {}) as Partial<Event['range']>;
  if (from && to && to < from) throw invalid({ 'range.to': 'The event must end after it has begun.' });
}

const shifted = (text: string, milliseconds: number): string =>
  dateTimeText(new Date(new Date(text).getTime() + milliseconds));

const NEXT: Record<string, (day: Date) => void> = {
  every_day: (day) => day.setDate(day.getDate() + 1),
  every_month: (day) => day.setMonth(day.getMonth() + 1),
};
const nextWeek = (day: Date): void => void day.setDate(day.getDate() + 7);

/** The reminder keeps its distance to each event of a repetition. */
const remindedAt = ({ notify_upcoming_at: at }: Partial<Event>, planned: string, start: string): Partial<Event> =>
  at ? { notify_upcoming_at: shifted(String(at), new Date(start).getTime() - new Date(planned).getTime()) } : {};

/** When a new event takes place: once, or again and again until the day that was named. */
function occurrences({ range, period_type, repetition_end }: Body): Event['range'][] {
  const { from, to } = range as Event['range'];
  const length = new Date(to).getTime() - new Date(from).getTime();
  const starts = [from];
  if (period_type && repetition_end) {
    const day = new Date(from);
    const step = NEXT[String(period_type)] ?? nextWeek;
    for (step(day); dateTimeText(day) <= `${String(repetition_end)} 23:59:59`; step(day))
      starts.push(dateTimeText(day));
  }
  return starts.map((start) => ({ from: start, to: shifted(start, length) }));
}

function create(context: Context) {
  const body = context.filled('name', 'event_type_id', 'range');
  checked(body);
  if (!body['is_for_club'] && ![body['team_ids'], body['training_group_ids']].flat().length) {
    throw invalid({ team_ids: 'Choose a team.' });
  }
  const ranges = occurrences(body);
  for (const range of ranges) mustBeFree(context, { place_id: (body['place_id'] ?? null) as number | null, range });
  const fields = {
    ...EVENT_DEFAULTS,
    ...stored(body, context),
    group_uuid: ranges.length > 1 ? crypto.randomUUID() : null,
    created_at: now(),
  } as Omit<Event, 'id' | 'range'>;
  if (!isOrganizer(fields as Event, context)) throw new Refusal('Unauthorized');
  const added = ranges.map((range) =>
    context
      .records(events)
      .add({ ...fields, ...remindedAt(fields, ranges[0].from, range.from), range } as Omit<Event, 'id'>),
  );
  const { member_ids = [], ...row } = (body['attendants'] ?? {}) as { member_ids?: number[] };
  for (const { id: event_id } of added) {
    for (const member_id of member_ids) {
      const type = context.records(attendanceTypes).get((row as Body)['attendance_type_id']);
      const is_attending = type ? type.meaning === 'yes' : null;
      const attendance = { ...ATTENDANCE_DEFAULTS, ...row, event_id, member_id, is_attending, is_player: true };
      context.records(attendances).add(attendance);
    }
  }
  if (body['notify']) tellInvited(context, added[0], 'planned');
  return created(answered(context, added));
}

/** Later events keep their days and move by the same time. */
function change(context: Context) {
  const event = plannedOne(context);
  const { body } = context;
  checked(body);
  const { range, ...fields } = stored(body, context);
  const isMoved = range?.from !== undefined && (range.from !== event.range.from || range.to !== event.range.to);
  if (isMoved || (fields.place_id && fields.place_id !== event.place_id)) {
    mustBeFree(context, { ...event, ...fields, range: range ?? event.range });
  }
  const shift = (key: 'from' | 'to'): number =>
    range ? new Date(range[key]).getTime() - new Date(event.range[key]).getTime() : 0;
  const [from, to] = [shift('from'), shift('to')];
  const changed = reached(event, context).map(({ id, range: old }) =>
    context.records(events).put(id, {
      ...fields,
      ...remindedAt(fields, event.range.from, old.from),
      ...(range && { range: { from: shifted(old.from, from), to: shifted(old.to, to) } }),
    }),
  );
  if (body['notify']) tellInvited(context, changed[0], newsIn(body));
  return answered(context, changed);
}

function newsIn({ is_archived }: Body) {
  if (is_archived === undefined) return 'changed';
  return is_archived ? 'cancelled' : 'restored';
}

function remove(context: Context) {
  const removed = reached(plannedOne(context), context);
  const answer = answered(context, removed);
  for (const { id } of removed) context.records(events).remove(id);
  return answer;
}

/** Only who runs the club may plan two events for one place. */
const mayCollide = ({ user }: Context): boolean => user.is_admin;

/** What takes place at some places while a range lasts. */
const eventsAt = ({ records }: Context, placeIds: readonly number[], range: Event['range'], ignored: number[]) =>
  records(events)
    .all()
    .filter((event) => event.place_id !== null && placeIds.includes(event.place_id))
    .filter((event) => !event.is_archived && !ignored.includes(event.id))
    .filter((event) => event.range.from < range.to && event.range.to > range.from);

function mustBeFree(context: Context, { id, place_id, range }: Pick<Event, 'place_id' | 'range'> & { id?: number }) {
  if (mayCollide(context) || !place_id) return;
  if (eventsAt(context, [place_id], range, id ? [id] : []).length) {
    throw invalid({ place_id: 'Something else takes place there at that time.' });
  }
}

/** What takes place at a place, around it and within it, at the same time. */
function placeEvents(context: Context) {
  const {
    range,
    place_id,
    ignore_event_ids = [],
  } = context.filled('range', 'place_id') as {
    range: Event['range'];
    place_id: number;
    ignore_event_ids?: number[];
  };
  const all = context.records(places);
  const place = context.record(places, place_id);
  const above = ancestorsOf(all, place).map(({ model }) => model.id);
  const below = all
    .all()
    .filter((other) => ancestorsOf(all, other).some(({ model }) => model.id === place.id))
    .map(({ id }) => id);
  const at = (ids: readonly number[]) => {
    const found = eventsAt(context, ids, range, ignore_event_ids);
    return { events_count: found.length, events: found.map((event) => shown(context, event, eventView)) };
  };
  return {
    place: at([place.id]),
    ancestor_places: at(above),
    descendant_places: at(below),
    can_create_colliding_events: mayCollide(context),
  };
}

const cancellationView: View<CancellationType> = {
  search: ['label'],
  permissions: (_, context) => ({ read: true, write: hasRight(context, 'events', 'write') || undefined }),
};

/** Events as the staff plans them. */
export const routes: RouteTable = {
  'GET management/events': needs('events', 'read', (context) => listed(context, planned(context), eventView)),
  'GET management/events/{id}': needs('events', 'read', (context) => shown(context, plannedOne(context), eventView)),
  'GET planning-events/{id}': needs('events', 'read', (context) => shown(context, plannedOne(context), eventView)),
  'POST management/events': needs('events', 'read', create),
  'PATCH management/events/{id}': needs('events', 'read', change),
  'PUT management/events/{id}': needs('events', 'read', (context) => {
    const { id } = plannedOne(context);
    return shown(context, context.records(events).put(id, stored(context.body, context)), eventView);
  }),
  'DELETE management/events/{id}': needs('events', 'read', remove),
  'GET management/events/{id}/attendances': needs('events', 'read', (context) =>
    listed(context, sheetOf(context, plannedOne(context)), attendanceView),
  ),
  'POST management/bulk/events': needs('events', 'read', (context) => {
    const { filters, data, operation } = context.filled('operation', 'filters', 'data') as {
      operation: string;
      filters: Filter[];
      data: { purpose: Event['purpose']; keep_active?: boolean; keep_attending?: boolean };
    };
    if (operation !== 'set:purpose')
      throw new Refusal('BadRequest', { message: `There is no operation ${operation}.` });
    const chosen = planned(context).filter((event) => filters.every((filter) => matches(event, filter)));
    for (const event of chosen) {
      context.records(events).put(event.id, { purpose: data.purpose, is_active: !!data.keep_active });
      for (const { id, is_attending } of sheetOf(context, event)) {
        if (data.keep_attending && is_attending) context.records(attendances).put(id, { is_approved: true });
        else context.records(attendances).remove(id);
      }
    }
    return { ids: chosen.map(({ id }) => id) };
  }),
  'POST place-events': needs('events', 'read', placeEvents),

  ...crud('management/event-types', { collection: eventTypes, module: 'events', required: ['name'] }),
  ...crud('event-cancellation-types', {
    ...cancellationView,
    collection: cancellationTypes,
    module: 'events',
    required: ['label'],
  }),
  'PATCH event-cancellation-types': needs('events', 'write', (context) => {
    const rows = context.filled('event_cancellation_types')['event_cancellation_types'] as CancellationType[];
    const changed = rows.map(({ id, position }) => context.records(cancellationTypes).put(id, { position }));
    return { data: changed };
  }),
};
