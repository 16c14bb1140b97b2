import { type Seeding, collection } from '../core/collection.ts';
import { now, timeOnDay } from '../core/dates.ts';
import type { Comment } from './comments.ts';
import { type Event, events } from './events.ts';
import { memberAccountTransactions } from './member-accounts.ts';
import { memberFiles } from './member-papers.ts';
import { type Member, members } from './members.ts';
import { payments } from './payments.ts';
import { postComments, posts } from './posts.ts';
import { requests } from './requests.ts';
import { teams } from './teams.ts';

export interface Notification {
  id: number;
  member_id: number;
  type: number;
  title: string;
  body: string;
  read_at: string | null;
  created_at: string;
  payload: Record<string, unknown>;
}

type Told = Pick<Notification, 'type' | 'title' | 'body' | 'payload' | 'created_at'>;

/** What the members whom people act for have not read yet. */
const UNREAD: Record<number, number> = { 71: 3, 72: 4, 81: 2, 101: 1, 91: 2 };

/** They are about things that are there: each leads to its page. */
export const notifications = collection<Notification>('notifications', ({ records }) => {
  let id = 0;
  return records(members)
    .all()
    .filter((member) => UNREAD[member.id])
    .flatMap((member) =>
      [aboutPosts, aboutEvents, aboutMoney, aboutRequests, aboutFiles, fromTheOffice]
        .flatMap((tell) => tell(member, records))
        .filter(({ created_at }) => created_at <= now())
        .sort((one, other) => other.created_at.localeCompare(one.created_at))
        .map((told, index) => ({
          id: ++id,
          member_id: member.id,
          ...told,
          read_at: index < UNREAD[member.id] ? null : told.created_at,
        })),
    );
});

type Records = Seeding['records'];

function aboutPosts(member: Member, records: Records): Told[] {
  const comments = Map.groupBy(records(postComments).all(), ({ post_id }) => post_id);
  return records(posts)
    .all()
    .filter(({ team_id }) => member.team_ids.includes(team_id))
    .flatMap((post) => {
      const { id: post_id, team_id, created_at, member_id } = post;
      const payload = { post_id, team_id, is_for_club: false };
      const subject = post.title ?? excerpt(post.content);
      const ofOthers = (comments.get(post_id) ?? []).filter((one) => one.is_visible && one.member_id !== member.id);
      return [
        ...(member_id === member.id
          ? []
          : [{ type: 40, title: 'New post', body: `${nameOf(post)}: ${subject}`, payload, created_at }]),
        ...ofOthers.slice(-4).map((comment) => aboutComment(comment, payload)),
      ];
    });
}

function aboutComment(comment: Comment, post: Record<string, unknown>): Told {
  const { id: post_comment_id, parent_id, created_at } = comment;
  const body = `${nameOf(comment)}: ${excerpt(comment.content)}`;
  return parent_id
    ? {
        type: 42,
        title: 'New answer',
        body,
        payload: { ...post, post_comment_id, parent_comment_id: parent_id },
        created_at,
      }
    : { type: 41, title: 'New comment', body, payload: { ...post, post_comment_id }, created_at };
}

function aboutEvents(member: Member, records: Records): Told[] {
  const isForMember = ({ team_ids, is_for_club }: Event) =>
    is_for_club || team_ids.some((team) => member.team_ids.includes(team));
  return records(events)
    .all()
    .filter((event) => isForMember(event) && !event.parent_id)
    .flatMap((event, index) => {
      const payload = { event_id: event.id };
      const [day, time] = event.range.from.split(' ');
      const when = `${weekday(day)} at ${time.slice(0, 5)}`;
      const isRegular = !!event.group_uuid;
      return [
        {
          type: 107,
          title: 'Coming up',
          body: `${event.name} tomorrow at ${time.slice(0, 5)}`,
          payload,
          created_at: dayBefore(event.range.from),
        },
        ...(isRegular
          ? []
          : [
              {
                type: 105,
                title: 'New event',
                body: `${event.name}, ${when}: are you coming?`,
                payload,
                created_at: timeOnDay(-3 - index / 2, `1${index % 9}:2${index % 6}`),
              },
            ]),
        ...(event.is_archived
          ? [
              {
                type: 104,
                title: 'Cancelled',
                body: `${event.name}, ${when}, has been cancelled`,
                payload,
                created_at: timeOnDay(-1, '16:20'),
              },
            ]
          : []),
      ];
    });
}

function aboutMoney(member: Member, records: Records): Told[] {
  const isOwn = ({ member_id }: { member_id: number | null }) => member_id === member.id;
  return [
    ...records(payments)
      .all()
      .filter(isOwn)
      .flatMap(({ id: payment_id, name, maturity_at, paid_at, created_at, cancelled_at }) => {
        const payload = { payment_id };
        return [
          { type: 201, title: 'New payment', body: `New payment: ${name}`, payload, created_at: String(created_at) },
          ...(maturity_at && !paid_at && !cancelled_at
            ? [
                {
                  type: 202,
                  title: 'Payment due',
                  body: `${name} is due soon`,
                  payload,
                  created_at: dayBefore(`${maturity_at} 12:00:00`, 7),
                },
              ]
            : []),
          ...(paid_at
            ? [
                {
                  type: 200,
                  title: 'Paid',
                  body: `Thank you, we have got: ${name}`,
                  payload,
                  created_at: `${paid_at} 11:05:00`,
                },
              ]
            : []),
        ];
      }),
    ...records(memberAccountTransactions)
      .all()
      .filter((one) => isOwn(one) && !one.cancelled_at)
      .slice(-6)
      .map(({ id, member_account_id, name, created_at }) => ({
        type: 300,
        title: 'Movement on an account',
        body: `On your account: ${name}`,
        payload: { member_account_transaction_id: id, member_account_id },
        created_at,
      })),
  ];
}

function aboutRequests(member: Member, records: Records): Told[] {
  return records(requests)
    .all()
    .filter(({ member_id, status, state }) => member_id === member.id && (status !== 'open' || state === 1))
    .map(({ id: secretariat_request_id, type, subject, status, last_activity_at }) => {
      const isConfirmed = status === 'confirmed';
      const payload = { secretariat_request_id };
      const created_at = String(last_activity_at);
      if (status === 'open') {
        return { type: 11, title: 'An answer', body: `The office has answered: ${subject}`, payload, created_at };
      }
      const verdict = isConfirmed ? 'confirmed' : 'turned down';
      const about = { title: `Request ${verdict}`, body: `${subject}: ${verdict}`, payload, created_at };
      return {
        type: (type === 'health_checkup' ? 20 : type === 'member_update' ? 30 : 50) + (isConfirmed ? 0 : 1),
        ...about,
      };
    });
}

function aboutFiles(member: Member, records: Records): Told[] {
  return records(memberFiles)
    .all()
    .filter(({ member_id }) => member_id === member.id)
    .map(({ id, name, filename, created_at }) => ({
      type: 330,
      title: 'New file',
      body: `A new file for you: ${name ?? filename}`,
      payload: { member_file_id: id },
      created_at,
    }));
}

const OFFICE: [type: number, title: string, body: string, daysAgo: number][] = [
  [0, 'From the office', 'The clubhouse is closed on Monday', 2],
  [60, 'Health check-up', 'Your health check-up runs out in three weeks', 4],
  [0, 'From the office', 'Lost property: the blue box is full again', 13],
  [2, 'Do you like the app?', 'Tell another club about us', 21],
  [0, 'From the office', 'New opening hours of the office: Tuesday and Thursday, 17 to 19', 36],
];

const fromTheOffice = ({ team_ids }: Member, records: Records): Told[] =>
  OFFICE.map(([type, title, body, daysAgo]) => ({
    type,
    title,
    body: type ? body : `${body} (${records(teams).get(team_ids[0])?.name ?? 'everybody'})`,
    payload: {},
    created_at: timeOnDay(-daysAgo, '08:15'),
  }));

const nameOf = ({ author }: Record<string, unknown>): string =>
  (author as { name?: string } | undefined)?.name ?? 'Somebody';

/** The beginning of a text, without its markup. */
function excerpt(text: string): string {
  const plain = text
    .replace(/<[^>]*>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
  return plain.length > 90 ? `${plain.slice(0, plain.lastIndexOf(' ', 88))} …` : plain;
}

const weekday = (day: string): string => new Date(`${day} 12:00`).toLocaleDateString('en-GB', { weekday: 'long' });

function dayBefore(time: string, days = 1): string {
  const until = Math.round(
    (new Date(time.replace(' ', 'T')).setHours(12, 0) - new Date().setHours(12, 0)) / 86_400_000,
  );
  return timeOnDay(until - days, '18:00');
}
