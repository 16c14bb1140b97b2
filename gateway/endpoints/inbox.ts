import { noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import type { Filter } from '../core/list-query.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { matches } from '../core/select.ts';
import { type Mail, isFor, mailAttachments, mails } from '../data/mails.ts';
import { members } from '../data/members.ts';
import { type Notification, notifications } from '../data/notifications.ts';
import { posts } from '../data/posts.ts';
import { pushTokens } from '../data/push-tokens.ts';
import { unreadByMember } from '../data/unread.ts';

const notificationView: View<Notification> = {
  search: ['title', 'body'],
  always: ({ type }) => ({ category: categoryOf(type) }),
};

const mailView: View<Mail> = {
  search: ['subject', 'content'],
  always: (mail, { member }) => ({ was_seen_by_me: mail.seen_by.includes(member.id), seen_by: undefined }),
  relations: {
    mailing_attachments_count: (mail, context) => attachmentsOf(context, mail).length,
    my_outgoing: ({ id, last_sent_at }, { member, records }) => {
      const sender = records(members).get(SECRETARY);
      return {
        id: id * 1000 + member.id,
        mailing_message_id: id,
        member_id: member.id,
        created_at: last_sent_at,
        sent_at: last_sent_at,
        sender: sender && {
          type: 1,
          name: `${sender.first_name} ${sender.last_name}`,
          member_id: sender.id,
          image_id: sender.image_id,
        },
      };
    },
  },
};

/** Writes the club's letters. */
const SECRETARY = 101;

const attachmentsOf = ({ records }: Context, { id }: Mail) =>
  records(mailAttachments)
    .all()
    .filter(({ mailing_message_id }) => mailing_message_id === id);

const CATEGORIES = ['Events', 'Posts', 'Comments', 'Payments', 'Member data', 'Requests', 'Other'];

/** Types come in groups; see the first type of each. */
const categoryOf = (type: number): number => {
  const starts: [first: number, category: number][] = [
    [340, 3],
    [330, 4],
    [310, 6],
    [200, 3],
    [101, 0],
    [50, 5],
    [41, 2],
    [40, 1],
    [20, 4],
    [10, 5],
  ];
  return starts.find(([first]) => type >= first)?.[1] ?? 6;
};

export const routes: RouteTable = {
  'GET notifications': (context) => listed(context, own(context), notificationView),
  'GET notifications/{id}': (context) => shown(context, ownOne(context), notificationView),
  'PATCH notifications/{id}': (context) => {
    const { id } = ownOne(context);
    const read_at = context.body['read'] ? now() : null;
    const notification = context.records(notifications).put(id, { read_at });
    sendCounts(context, 'notifications');
    return shown(context, notification, notificationView);
  },
  'GET notification-categories': (context) =>
    listed(
      context,
      CATEGORIES.map((label, value) => ({
        id: value,
        value,
        label,
        order: value,
        unread_notifications_count: own(context).filter(({ type, read_at }) => !read_at && categoryOf(type) === value)
          .length,
      })),
    ),

  'GET mailing-messages': (context) => listed(context, mailsOf(context), mailView),
  'GET mailing-messages/{id}': (context) => shown(context, context.record(mails, context.params.id), mailView),
  'GET mailing-messages/{id}/attachments': (context) =>
    listed(context, attachmentsOf(context, context.record(mails, context.params.id))),

  'POST user-view-records': markSeen,

  'POST push/tokens': ({ records, filled, member }) => {
    const token = String(filled('token')['token']);
    records(pushTokens).put(token, { token, member_id: member.id });
    return {};
  },
  'DELETE push/tokens/token/{token}': ({ records, params }) => {
    records(pushTokens).remove(params.token);
    return noContent();
  },
  'POST actions/notifications/global_update': (context) => {
    sendCounts(context, 'notifications');
    return {};
  },
  'POST actions/{name*}': () => ({}),
};

const mailsOf = ({ records, member }: Context): Mail[] =>
  records(mails)
    .all()
    .filter((mail) => isFor(mail, member.id));

const own = ({ records, member }: Context): Notification[] =>
  records(notifications)
    .all()
    .filter(({ member_id }) => member_id === member.id);

function ownOne(context: Context): Notification {
  const notification = context.record(notifications, context.params.id);
  if (notification.member_id !== context.member.id) throw new Refusal('NotFound');
  return notification;
}

/** What the member has looked at; the new counts reach all their devices. */
function markSeen(context: Context) {
  const { member, user, club, records, live } = context;
  const { type, filters } = context.filled('type', 'filters') as { type: number; filters: Filter[] };
  const isMeant = (row: object) => filters.every((filter) => matches(row, { ...filter, f: [filter.f].flat() }));
  const see = (one: { seen_by: number[] }) => (one.seen_by = [...new Set([...one.seen_by, member.id])]);
  if (type === 1) {
    for (const notification of own(context).filter((one) => isMeant({ ...one, category: categoryOf(one.type) }))) {
      notification.read_at ??= now();
    }
  }
  if (type === 2) {
    const isUnseen = (post: { seen_by: number[] }) => ({ ...post, my_marked_seen: post.seen_by.includes(member.id) });
    const seen = records(posts)
      .all()
      .filter((post) => !post.seen_by.includes(member.id) && isMeant(isUnseen(post)));
    seen.forEach(see);
    for (const { team_id } of seen) live.send(`club.${club.id}.user.${user.id}`, 'seen.board.post', { team_id });
  }
  if (type === 13) {
    const withMark = (mail: Mail) => ({ ...mail, was_seen_by_me: mail.seen_by.includes(member.id) });
    records(mails)
      .all()
      .filter((mail) => isMeant(withMark(mail)))
      .forEach(see);
  }
  if (type === 1) sendCounts(context, 'notifications');
  if (type === 13) sendCounts(context, 'mails');
  return {};
}

/** To all phones of the user. */
export function sendCounts(
  context: Pick<Context, 'club' | 'live' | 'records' | 'user'>,
  kind: 'notifications' | 'mails',
): void {
  const { club, user, live } = context;
  const new_counts_by_member = unreadByMember(context, kind);
  const new_count = new_counts_by_member.reduce((sum, { count }) => sum + count, 0);
  const event = kind === 'mails' ? 'mail.counts' : 'notification.counts';
  live.send(`club.${club.id}.user.${user.id}`, event, { new_count, new_counts_by_member });
}
