import { created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import type { Body } from '../core/json-body.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { hasRight, needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { ATTENDANCE_DEFAULTS, type Attendance, attendances } from '../data/attendances.ts';
import { authorField } from '../data/authors.ts';
import { type Attached, withNames } from '../data/documents.ts';
import { summaryOf, takenPlaces } from '../data/event-counts.ts';
import { attendanceTypes, cancellationTypes, eventTypes } from '../data/event-kinds.ts';
import { type Event, events, isOver } from '../data/events.ts';
import { members } from '../data/members.ts';
import { places } from '../data/places.ts';
import { representatives } from '../data/representatives.ts';
import { type TeamMember, positions, teamMembers, trainerRoles } from '../data/team-members.ts';
import { trainingGroups } from '../data/training-groups.ts';
import { eventComments } from './comments.ts';
import { isStaff } from './teams.ts';

const hasStarted = ({ range }: Event): boolean => range.from < now();

/** The coaches of its teams, and whoever runs the club. */
export const isOrganizer = ({ team_ids }: Event, context: Context): boolean =>
  hasRight(context, 'events', 'write') || team_ids.some((team) => isStaff(context, team));

export const sheetOf = ({ records }: Context, { id }: Pick<Event, 'id'>): readonly Attendance[] =>
  records(attendances).where('event_id', id);

const relatedTeams = ({ records }: Context, { team_ids, training_group_ids }: Event): number[] => {
  const ofGroups = training_group_ids.map((id) => records(trainingGroups).get(id)?.team_id).filter((id) => !!id);
  return [...new Set([...team_ids, ...(ofGroups as number[])])];
};

/** Whom an event is for: everybody, whole teams, or training groups of them. */
export function invitedTo({ records }: Context, event: Event): TeamMember[] {
  const everyPlace = records(teamMembers).all();
  const inGroups = new Set(
    event.training_group_ids.flatMap((id) => records(trainingGroups).get(id)?.team_members_ids ?? []),
  );
  const invited = everyPlace.filter(
    ({ id, team_id }) => event.is_for_club || event.team_ids.includes(team_id) || inGroups.has(id),
  );
  return [...new Map(invited.map((place) => [place.member_id, place])).values()];
}

export const isInvited = (context: Context, event: Event): boolean => {
  if (event.is_for_club) return true;
  const own = context.records(teamMembers).where('member_id', context.member.id);
  const groups = event.training_group_ids.map((id) => context.records(trainingGroups).get(id));
  return own.some(
    ({ id, team_id }) =>
      event.team_ids.includes(team_id) || groups.some((group) => group?.team_members_ids.includes(id)),
  );
};

export const ownRow = (context: Context, event: Event): Attendance | undefined =>
  sheetOf(context, event).find(({ member_id }) => member_id === context.member.id);

/** Nominations concern only those who are nominated. */
const concerns = (context: Context, event: Event): boolean =>
  event.purpose === 'nomination' ? !!ownRow(context, event)?.is_approved : isInvited(context, event);

const SPECIFIC: Record<string, (event: Event, context: Context) => boolean> = {
  my_overview: (event, context) => (event.purpose === 'none' ? isInvited(context, event) : concerns(context, event)),
  my_future: (event, context) =>
    !isOver(event) && !event.is_archived && (concerns(context, event) || isOrganizer(event, context)),
  my_calendar: (event, context) => isInvited(context, event),
  my_team_calendar: (event) => event['visible_on_calendar'] !== false,
};

/** Calendars draw what the member has declined faded, and what waits for an answer outlined. */
function displayState(event: Event, context: Context): { display: number; state: number } {
  const row = ownRow(context, event);
  if (row?.is_attending === false) return { display: 1, state: 3 };
  if (row?.is_attending) return { display: 0, state: 2 };
  const isOpen = !hasStarted(event) && !event.is_archived && concerns(context, event);
  return isOpen ? { display: 2, state: 1 } : { display: 0, state: 0 };
}

export const eventView: View<Event> = {
  search: ['name', 'short_description', 'description'],
  filters: {
    specific: (event, value, context) => SPECIFIC[(value as { type: string }).type]?.(event, context) ?? false,
    is_future: (event, value) => isOver(event) !== value,
    my_past: (event, value, context) =>
      !value || (isOver(event) && (concerns(context, event) || isOrganizer(event, context))),
    unclosed_attendance: (event, value) => !event.attendance_saved_at === value,
  },
  relations: {
    range_from: ({ range }) => range.from,
    range_to: ({ range }) => range.to,
    team_id: (event, context) => relatedTeams(context, event),
    event_type: ({ event_type_id }, { records }) => records(eventTypes).get(event_type_id),
    related_place: ({ place_id }, { records }) => records(places).get(place_id) ?? null,
    event_cancellation_type: ({ event_cancellation_type_id }, { records }) =>
      records(cancellationTypes).get(event_cancellation_type_id) ?? null,
    team_ids: ({ team_ids }) => team_ids,
    related_team_ids: (event, context) => relatedTeams(context, event),
    training_group_ids: ({ training_group_ids }) => training_group_ids,
    payment_groups: ({ payment_groups }) => payment_groups,
    payment_group_ids: ({ payment_groups }) => payment_groups.map(({ id }) => id),
    extra_amount_currency_id: (_, { club }) => club['currency_id'],
    attachments: ({ id, attachments: own }, context) =>
      withNames(own as Attached[], context).map((one) => ({ event_id: id, ...one })),
    attachments_count: ({ attachments: own }) => (own as object[]).length,
    summary: (event, context) => summaryOf(event, sheetOf(context, event), invitedTo(context, event)),
    attendance_state: (event, context) => {
      const coming = sheetOf(context, event).filter(
        ({ is_attending, is_approved }) => is_attending && is_approved !== false,
      );
      return {
        total: coming.length,
        players: coming.filter(({ is_player }) => is_player).length,
        organizers: coming.filter(({ is_organizer }) => is_organizer).length,
      };
    },
    my_attendance: (event, context) => {
      const row = ownRow(context, event);
      return row ? { ...row, attendance_type: typeOf(row, context) } : null;
    },
    my_overview_state: displayState,
    my_team_state: displayState,
    comments_count: ({ id }, { records }) => records(eventComments).where('event_id', id).length,
    children_count: ({ id }, context) => childrenOf(context, id).length,
    group_events_count: (event, context) => repetitionOf(event, context).length,
    future_events_count: (event, context) => laterThan(event, context).length,
    attendance_saved_author: ({ attendance_saved_by_member_id }, { records }) => {
      const member = records(members).get(attendance_saved_by_member_id);
      return member ? authorField(member, { type: 4 }) : null;
    },
    parent: ({ parent_id }, { records }) => records(events).get(parent_id) ?? null,
    link: ({ id, visible_on_web }, { club }) => (visible_on_web ? `https://${club.domain_name}/events/${id}` : null),
    is_synchronized: () => false,
    my_covid_infectivity: () => null,
    calendar_attendants: calendarAttendants,
  },
  permissions: (event, context) => {
    const organizer = isOrganizer(event, context) || undefined;
    return {
      read: true,
      attend: isInvited(context, event) || undefined,
      'access:12': organizer ?? (event['attendance_visibility'] ? true : undefined),
      write: organizer,
      manage: organizer,
      'read:12': organizer,
      'manage:12': organizer,
      'set-purpose': organizer,
      'can-set-agenda-of-event': organizer,
      'write:56': organizer,
      'read:83': organizer,
    };
  },
};

const typeOf = ({ attendance_type_id }: Attendance, { records }: Context) =>
  records(attendanceTypes).get(attendance_type_id) ?? null;

function calendarAttendants(event: Event, context: Context) {
  const configuration = context.records(eventTypes).get(event.event_type_id)?.['configuration'];
  const { show_attendants_in_calendar: isShown, attendants_count_in_calendar: count } = (configuration ?? {}) as {
    show_attendants_in_calendar?: boolean;
    attendants_count_in_calendar?: number;
  };
  if (!isShown) return null;
  const coming = sheetOf(context, event).filter(({ is_attending }) => is_attending);
  return {
    attendants: coming.slice(0, count).map(({ id, member_id, attendance_type_id }) => {
      const member = context.records(members).get(member_id);
      return {
        event_attendance_id: id,
        member_id,
        member_full_name: `${member?.last_name} ${member?.first_name}`,
        member_image_id: member?.image_id ?? null,
        attendance_type_id,
      };
    }),
    additional_count: Math.max(0, coming.length - (count ?? 0)),
  };
}

const childrenOf = ({ records }: Context, parentId: number): Event[] =>
  records(events)
    .all()
    .filter(({ parent_id }) => parent_id === parentId);

/** The events of one repetition, the event itself among them. */
const repetitionOf = (event: Event, { records }: Context): Event[] =>
  event.group_uuid
    ? records(events)
        .all()
        .filter(({ group_uuid, deleted_at }) => group_uuid === event.group_uuid && !deleted_at)
    : [event];

export const laterThan = (event: Event, context: Context): Event[] =>
  repetitionOf(event, context).filter(({ range }) => range.from > event.range.from);

/** The club's events and those of the member's teams; the staff also sees what isn't active yet. */
const visibleEvents = (context: Context): Event[] =>
  context
    .records(events)
    .all()
    .filter((event) => isOrganizer(event, context) || (event.is_active && isInvited(context, event)));

export function eventOf(context: Context): Event {
  const event = context.record(events, context.params['id']);
  if (event.deleted_at || !(isOrganizer(event, context) || (event.is_active && isInvited(context, event)))) {
    throw new Refusal('NotFound');
  }
  return event;
}

/** An event whose sheet the member may keep. */
function keptEvent(context: Context): Event {
  const event = eventOf(context);
  if (!isOrganizer(event, context)) throw new Refusal('Unauthorized');
  return event;
}

export const attendanceView: View<Attendance> = {
  relations: {
    member: ({ member_id }, { records }) => records(members).get(member_id),
    event: ({ event_id }, { records }) => records(events).get(event_id),
    attendance_type: typeOf,
    position: ({ position_id }, { records }) => records(positions).get(position_id) ?? null,
    trainer_role: ({ trainer_role_id }, { records }) => records(trainerRoles).get(trainer_role_id) ?? null,
    covid_infectivity: () => null,
    confirmed_by_representative: ({ confirmed_by_representative_id }, { records }) => {
      const parent = records(representatives).get(confirmed_by_representative_id);
      return parent ? { id: parent.id, full_name: `${parent.last_name} ${parent.first_name}` } : null;
    },
  },
  permissions: ({ event_id }, context) => {
    const organizer = isOrganizer(context.record(events, event_id), context) || undefined;
    return { read: true, manage: organizer, delete: organizer };
  },
};

/** Members answer for themselves; parents as the child for whom they act. */
function answer(context: Context) {
  const { body, user, member, records } = context;
  const event = records(events).get(context.filled('event_id')['event_id']);
  if (!event || event.deleted_at || !isInvited(context, event)) throw new Refusal('NotFound');
  const known = ownRow(context, event);
  mustBeOpen(event, known);
  const { is_attending, attendance_type_id } = readAnswer(body, event, context);
  const hadPlace = !!known?.is_attending;
  const place = invitedTo(context, event).find(({ member_id }) => member_id === member.id);
  const parent = records(representatives)
    .all()
    .find((one) => one.user_id === user.id);
  const row = {
    ...(known ?? { ...ATTENDANCE_DEFAULTS, event_id: event.id, member_id: member.id, created_at: now() }),
    ...(place && {
      is_player: place.is_player,
      is_organizer: place.is_organizer,
      position_id: place.position_id,
      trainer_role_id: place.trainer_role_id,
    }),
    is_attending,
    attendance_type_id,
    // Who is nominated has a place already, maybe that of a substitute.
    is_alternate:
      is_attending && !hadPlace && event.purpose !== 'nomination'
        ? takePlace(event, context)
        : (known?.is_alternate ?? null),
    attendance_note: body['attendance_note'] ?? null,
    ...('extra_amount' in body && { extra_amount: money(body['extra_amount'], context) }),
    confirmed_at: now(),
    confirmed_by_user_id: user.id,
    confirmed_by_representative_id: parent?.id ?? null,
    updated_at: now(),
  };
  const saved = known
    ? records(attendances).put(known.id, row)
    : records(attendances).add(row as Omit<Attendance, 'id'>);
  if (event.purpose !== 'none') {
    context.live.send(`club.${context.club.id}.member.${member.id}`, '.old.event', { purpose: event.purpose });
  }
  return created(shown(context, saved, attendanceView));
}

function mustBeOpen(event: Event, known: Attendance | undefined): void {
  const { from, to } = event.enrollment_range;
  const isClosed = event.purpose !== 'organizing' && ((!!from && from > now()) || (!!to && to <= now()));
  const isNominated = event.purpose !== 'nomination' || !!known?.is_approved;
  if (event.is_archived || hasStarted(event) || isClosed || !isNominated) {
    throw new Refusal('ConditionsNotMet', { message: 'This event can’t be answered any more.' });
  }
}

function readAnswer(
  body: Body,
  event: Event,
  context: Context,
): Pick<Attendance, 'is_attending' | 'attendance_type_id'> {
  const kind = context.records(eventTypes).get(event.event_type_id);
  const isTraining = event.purpose === 'none' && !!kind?.has_attendance;
  if (!isTraining) {
    if (typeof body['is_attending'] !== 'boolean') throw invalid({ is_attending: 'Yes or no?' });
    return { is_attending: body['is_attending'], attendance_type_id: null };
  }
  const type = context.records(attendanceTypes).get(body['attendance_type_id']);
  if (!type || (type.is_for_organizing && !isOrganizer(event, context))) {
    throw invalid({ attendance_type_id: 'Choose one of the answers.' });
  }
  if (kind?.requires_excuse && type.meaning === 'no' && !body['attendance_note']) {
    throw invalid({ attendance_note: 'Please say why.' });
  }
  return { is_attending: meaningOf(type.meaning), attendance_type_id: type.id };
}

export const meaningOf = (meaning: 'yes' | 'no' | 'none'): boolean | null =>
  meaning === 'none' ? null : meaning === 'yes';

/** Whether the place is one of a substitute; refuses when all are taken. */
function takePlace(event: Event, context: Context): boolean {
  const { capacity_main, capacity_alt } = event;
  const taken = takenPlaces(event, sheetOf(context, event));
  if (capacity_main === null || taken.main < capacity_main) return false;
  if (capacity_alt === null || taken.alternate < capacity_alt) return true;
  throw new Refusal('LimitReached', { message: 'All places are taken.' });
}

export const money = (value: unknown, { club }: Context) =>
  typeof value === 'number'
    ? { value, formatted: `${value} ${String(club['currency_id'])}`, currency_id: club['currency_id'] }
    : null;

/** What the staff enters on a sheet, also for somebody who isn't on it yet. */
function state(context: Context, event: Event, changes: Body): Attendance {
  const { records, user } = context;
  const known = sheetOf(context, event).find(({ member_id }) => member_id === changes['member_id']);
  const type = records(attendanceTypes).get(changes['attendance_type_id']);
  const row = {
    ...(known ?? { ...ATTENDANCE_DEFAULTS, event_id: event.id, created_at: now() }),
    ...changes,
    ...('extra_amount' in changes && { extra_amount: money(changes['extra_amount'], context) }),
    ...(type && { is_attending: meaningOf(type.meaning) }),
    stated_at: now(),
    stated_by_user_id: user.id,
    updated_at: now(),
  };
  return known
    ? records(attendances).put(known.id, row)
    : records(attendances).add(row as unknown as Omit<Attendance, 'id'>);
}

/** Events as members see them, their answers, and the sheets that the staff keeps. */
export const routes: RouteTable = {
  'GET events': needs('events', 'read', (context) => listed(context, visibleEvents(context), eventView)),
  'GET events/{id}': needs('events', 'read', (context) => shown(context, eventOf(context), eventView)),
  'GET events/{id}/children': needs('events', 'read', (context) => {
    const children = childrenOf(context, eventOf(context).id);
    const shownType = (event: Event) => ({
      event_type: context.records(eventTypes).get(event.event_type_id),
      related_place: context.records(places).get(event.place_id) ?? null,
      related_team_ids: relatedTeams(context, event),
    });
    const {
      event_type: _type,
      related_place: _place,
      related_team_ids: _teams,
      ...relations
    } = eventView.relations ?? {};
    return listed(context, children, { ...eventView, always: shownType, relations });
  }),
  'PATCH events/{id}': needs('events', 'read', (context) => {
    const event = keptEvent(context);
    const { enrollment_range_to, ...changes } = context.body;
    const range = enrollment_range_to === undefined ? {} : { enrollment_range: { to: enrollment_range_to } };
    return shown(context, context.records(events).put(event.id, { ...changes, ...range }), eventView);
  }),

  'GET events/{id}/attendances': needs('events', 'read', (context) => {
    const event = eventOf(context);
    if (!isOrganizer(event, context) && !event['attendance_visibility']) throw new Refusal('Unauthorized');
    return listed(context, sheetOf(context, event), attendanceView);
  }),
  'POST events/{id}/attendances': needs('events', 'read', (context) => {
    const event = keptEvent(context);
    return created(shown(context, state(context, event, context.filled('member_id')), attendanceView));
  }),
  /** The whole sheet at once; members can't answer a locked one. */
  'PATCH events/{id}/attendances': needs('events', 'read', (context) => {
    const { id } = keptEvent(context);
    const { event_attendances, lock_attendance } = context.filled('event_attendances');
    const saved = context.records(events).put(id, {
      attendance_saved_at: now(),
      attendance_saved_by_user_id: context.user.id,
      attendance_saved_by_member_id: context.member.id,
      ...(lock_attendance === true && { enrollment_range: { to: now() } }),
    });
    for (const row of event_attendances as Body[]) state(context, saved, row);
    return { data: sheetOf(context, saved).map((row) => shown(context, row, attendanceView)) };
  }),
  'PATCH events/{id}/attendances/{member}': needs('events', 'read', (context) => {
    const changes = { ...context.body, member_id: Number(context.params['member']) };
    return shown(context, state(context, keptEvent(context), changes), attendanceView);
  }),
  'DELETE events/{id}/attendances/{member}': needs('events', 'read', (context) => {
    const row = sheetOf(context, keptEvent(context)).find(
      ({ member_id }) => String(member_id) === context.params['member'],
    );
    if (!row) throw new Refusal('NotFound');
    context.records(attendances).remove(row.id);
    return noContent();
  }),
  'POST event-attendances': needs('events', 'read', answer),

  'GET event-types': (context) => listed(context, context.records(eventTypes).all()),
  'GET attendance-types': (context) => listed(context, context.records(attendanceTypes).all()),
};
