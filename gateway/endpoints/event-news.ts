import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import type { Event } from '../data/events.ts';
import { notifications } from '../data/notifications.ts';
import { users } from '../data/users.ts';
import { invitedTo } from './events.ts';
import { sendCounts } from './inbox.ts';

const NEWS = {
  changed: { type: 103, title: 'Changed', says: 'has been changed' },
  cancelled: { type: 104, title: 'Cancelled', says: 'has been cancelled' },
  planned: { type: 105, title: 'New event', says: 'are you coming?' },
  restored: { type: 106, title: 'Back on', says: 'takes place after all' },
};

/** Tells those who are invited, on all their phones; of a repetition only once. */
export function tellInvited(context: Context, event: Event, news: keyof typeof NEWS): void {
  const { club, live, records, member } = context;
  const { type, title, says } = NEWS[news];
  const invited = new Set(invitedTo(context, event).map(({ member_id }) => member_id));
  for (const user of records(users).all()) {
    const told = user.member_ids.filter((id) => invited.has(id) && id !== member.id);
    for (const member_id of told) {
      const body = `${event.name}, ${event.range.from.slice(0, 16)}: ${says}`;
      const payload = { event_id: event.id };
      records(notifications).add({ member_id, type, title, body, payload, read_at: null, created_at: now() });
    }
    if (told.length) sendCounts({ club, live, records, user }, 'notifications');
  }
}
