import { created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { needs } from '../core/permissions.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { type Event, events } from '../data/events.ts';
import { eventOf, isOrganizer } from './events.ts';

interface Attachment {
  id: number;
  [field: string]: unknown;
}

function planned(context: Context): Event & { attachments: Attachment[] } {
  const event = eventOf(context);
  if (!isOrganizer(event, context)) throw new Refusal('Unauthorized');
  return event as Event & { attachments: Attachment[] };
}

/** Files and documents of an event that stands. */
export const routes: RouteTable = {
  'GET events/{id}/attachments': needs('events', 'read', (context) => {
    const { id: event_id, attachments } = planned(context);
    return { data: attachments.map((one) => ({ event_id, ...one })) };
  }),
  'POST events/{id}/attachments': needs('events', 'read', (context) => {
    const { id: event_id, attachments } = planned(context);
    const id = Math.max(0, ...attachments.map((one) => one.id)) + 1;
    const attachment = { ...context.filled('type', 'relation_id'), id, created_at: now() };
    context.records(events).put(event_id, { attachments: [...attachments, attachment] });
    return created({ event_id, ...attachment });
  }),
  'DELETE events/{id}/attachments/{attachment}': needs('events', 'read', (context) => {
    const { id, attachments } = planned(context);
    const others = attachments.filter((one) => String(one.id) !== context.params['attachment']);
    if (others.length === attachments.length) throw new Refusal('NotFound');
    context.records(events).put(id, { attachments: others });
    return noContent();
  }),
};
