import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { members } from './members.ts';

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

type Template = [type: number, title: string, body: string, payload: Record<string, unknown>];

const TEMPLATES: Template[] = [
  [40, 'New post', 'Max Hartley: Well played yesterday!', { post_id: 9, team_id: 5, is_for_club: false }],
  [107, 'Coming up', 'Training tomorrow at 17:30, main pitch', { event_id: 7 }],
  [200, 'New payment', 'Membership, spring term is due soon', { payment_id: 55 }],
  [41, 'New comment', 'Max Hartley: Noted.', { post_id: 9, team_id: 5, post_comment_id: 3 }],
  [103, 'New event', 'Season kick-off barbecue', { event_id: 12 }],
  [104, 'Event changed', 'Training starts a quarter of an hour earlier', { event_id: 9 }],
  [0, 'From the office', 'The clubhouse is closed on Monday', {}],
];

/** How many each member has, and how many of them are unread. */
const COUNTS: Record<number, [all: number, unread: number]> = {
  71: [60, 3],
  72: [12, 4],
  81: [9, 2],
  101: [7, 1],
  91: [8, 2],
};

export const notifications = collection<Notification>('notifications', ({ records }) => {
  let id = 0;
  return records(members)
    .all()
    .flatMap((member) => {
      const [all, unread] = COUNTS[member.id] ?? [0, 0];
      return Array.from({ length: all }, (_, index) => {
        const pick = new Picker(member.id * 100 + index);
        const [type, title, body, payload] = TEMPLATES[(index + member.id) % TEMPLATES.length];
        const created_at = timeOnDay(
          -Math.floor(index * 0.8),
          `${String(8 + pick.whole(12)).padStart(2, '0')}:${10 + pick.whole(49)}`,
        );
        return {
          id: ++id,
          member_id: member.id,
          type,
          title,
          body,
          payload,
          created_at,
          read_at: index < unread ? null : created_at,
        };
      });
    });
});

/** Messages that the club has sent to its members. */
export interface Mail {
  id: number;
  subject: string;
  content: string;
  seen_by: number[];
  [field: string]: unknown;
}

const MAILS: [subject: string, text: string, daysAgo: number, isNew: boolean][] = [
  ['Summer camp: places are open', 'Five days, one river, no phones. Sign up until the end of the month.', 1, true],
  ['Your pitch needs you', 'On Saturday we mend the fence. Gloves and sausages are provided.', 6, true],
  ['Thank you for a great autumn', 'Two hundred and fourteen members, eleven teams and one new kitchen.', 30, false],
];

export const mails = collection<Mail>('mailing-messages', ({ club }) =>
  MAILS.map(([subject, text, daysAgo, isNew], index) => ({
    id: index + 1,
    name: subject,
    subject,
    content: `<p>${text}</p><p>${String(club['contact_name'])}, ${club.name}</p>`,
    content_preview: text,
    sender_type: 1,
    target_group: 2,
    state: 2,
    is_for_club: true,
    last_sent_at: timeOnDay(-daysAgo, '09:00'),
    created_at: timeOnDay(-daysAgo, '08:30'),
    mailing_attachments_count: 0,
    seen_by: isNew ? [] : [71, 72, 81, 91, 101],
  })),
);
