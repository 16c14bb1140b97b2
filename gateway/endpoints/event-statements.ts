import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { ATTENDANCE_DEFAULTS, attendances } from '../data/attendances.ts';
import { type AttendanceType, attendanceTypes, eventTypes } from '../data/event-kinds.ts';
import { type Event, events } from '../data/events.ts';
import { isInvited, laterThan, meaningOf, ownRow } from './events.ts';

interface Statement {
  range?: { from: string; to: string };
  event_id?: number;
  statement_till?: string;
  attendance_type_id: number;
  attendance_note: string | null;
}

/** The member's own trainings that can still be answered. */
const isOpen = (event: Event, context: Context): boolean =>
  event.purpose === 'none' &&
  !event.is_archived &&
  event.range.from > now() &&
  (!event.enrollment_range.to || event.enrollment_range.to > now()) &&
  !!context.records(eventTypes).get(event.event_type_id)?.has_attendance &&
  isInvited(context, event);

function inPeriod({ range }: Statement, { records }: Context): Event[] {
  const { from, to } = range ?? {};
  if (!from || !to || from >= to) throw invalid({ 'range.to': 'The period must end after it has begun.' });
  return records(events)
    .all()
    .filter((event) => event.range.from >= from && event.range.from <= `${to} 23:59:59`);
}

function inRepetition({ event_id, statement_till }: Statement, context: Context): Event[] {
  const event = context.record(events, event_id);
  return [event, ...laterThan(event, context)].filter(({ range }) => range.from <= `${statement_till} 23:59:59`);
}

const CHOICES: Record<string, (statement: Statement, context: Context) => Event[]> = {
  'state-attendance:range': inPeriod,
  'state-attendance:repetitive': inRepetition,
};

function store(event: Event, type: AttendanceType, note: string | null, context: Context): void {
  const known = ownRow(context, event);
  const answer = {
    attendance_type_id: type.id,
    is_attending: meaningOf(type.meaning),
    attendance_note: note,
    confirmed_at: now(),
    confirmed_by_user_id: context.user.id,
    updated_at: now(),
  };
  const rows = context.records(attendances);
  if (known) rows.put(known.id, answer);
  else {
    const row = { ...ATTENDANCE_DEFAULTS, event_id: event.id, member_id: context.member.id, is_player: true };
    rows.add({ ...row, ...answer } as Parameters<typeof rows.add>[0]);
  }
}

/** One answer of a member to many events. */
export const routes: RouteTable = {
  'POST bulk/events': needs('events', 'read', (context) => {
    const { operation, data } = context.filled('operation', 'data') as { operation: string; data: Statement };
    const choose = CHOICES[operation];
    if (!choose) throw new Refusal('BadRequest', { message: `There is no operation ${operation}.` });
    const type = context.records(attendanceTypes).get(data.attendance_type_id);
    if (!type || type.is_for_organizing) throw invalid({ attendance_type_id: 'Choose one of the answers.' });
    const chosen = choose(data, context).filter((event) => isOpen(event, context));
    for (const event of chosen) store(event, type, data.attendance_note, context);
    return { ids: chosen.map(({ id }) => id) };
  }),
};
