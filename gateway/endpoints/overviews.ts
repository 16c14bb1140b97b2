import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import type { RouteTable } from '../core/routes.ts';
import { attendances } from '../data/attendances.ts';
import { countUnconfirmed } from '../data/consents.ts';
import { type Event, events } from '../data/events.ts';
import { isUnpaid, payments } from '../data/payments.ts';
import { posts } from '../data/posts.ts';
import { unreadByMember } from '../data/unread.ts';

/** The numbers on the badges, each worked out only when it is asked for. */
const COUNTS: Record<string, (context: Context) => unknown> = {
  total_notifications: (context) => unreadByMember(context, 'notifications').reduce((sum, { count }) => sum + count, 0),
  notifications: (context) =>
    unreadByMember(context, 'notifications').find(({ member_id }) => member_id === context.member.id)?.count ?? 0,
  member_notifications: (context) => unreadByMember(context, 'notifications'),
  application_events: (context) => unanswered(context, 'application'),
  organizing_events: (context) => unanswered(context, 'organizing'),
  nomination_events: (context) => unanswered(context, 'nomination'),
  unconfirmed_consents: (context) => countUnconfirmed(context, context.member.id),
  pending_payments: ({ records, member }) =>
    records(payments)
      .all()
      .filter((payment) => payment.member_id === member.id && isUnpaid(payment)).length,
  team_posts: ({ records, member }) => {
    const unseen = records(posts)
      .all()
      .filter(({ team_id, seen_by }) => team_id && !seen_by.includes(member.id));
    return [...Map.groupBy(unseen, ({ team_id }) => team_id)].map(([team_id, own]) => ({ team_id, count: own.length }));
  },
};

export const routes: RouteTable = {
  'GET overviews/new-counts': (context) => {
    const { only } = context.list;
    const wanted = Object.entries(COUNTS).filter(([name]) => !only.length || only.includes(name));
    return Object.fromEntries(wanted.map(([name, count]) => [name, count(context)]));
  },

  'GET overviews/user': (context) => ({
    total_notifications: COUNTS['total_notifications'](context),
    notifications: COUNTS['notifications'](context),
    member_notifications: COUNTS['member_notifications'](context),
    mail_notifications_use_max_delay: false,
    active_sessions_count: 1,
    app_last_activity_at: now(),
    app_notifications_active: true,
    app_active_sessions_count: 1,
    web_push_last_activity_at: null,
    web_push_active_subscriptions_count: 0,
    web_push_notifications_active: false,
  }),
};

/** Coming events of that purpose that still wait for the member's answer. */
function unanswered({ records, member }: Context, purpose: Event['purpose']): number {
  const answered = new Set(
    records(attendances)
      .all()
      .filter(({ member_id, is_attending }) => member_id === member.id && is_attending !== null)
      .map(({ event_id }) => event_id),
  );
  return records(events)
    .all()
    .filter((event) => event.purpose === purpose && event.range.from > now() && !answered.has(event.id))
    .filter((event) => event.is_for_club || event.team_ids.some((team) => member.team_ids.includes(team))).length;
}
