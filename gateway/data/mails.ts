import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { scene } from './drawings/scenes.ts';
import { members } from './members.ts';

/** Messages that the club has sent to its members. */
export interface Mail {
  id: number;
  subject: string | null;
  content: string;
  /** Members who have opened it. */
  seen_by: number[];
  last_sent_at: string;
  /** Who gets it; without them the whole club. */
  recipient_ids?: number[];
  [field: string]: unknown;
}

export const isFor = ({ recipient_ids }: Mail, memberId: number): boolean =>
  !recipient_ids || recipient_ids.includes(memberId);

type Letter = [subject: string | null, text: string, daysAgo: number, more?: Partial<Mail>];

const PICTURE = `data:image/svg+xml,${encodeURIComponent(scene(0, { club: '#0B6B53', accent: '#EA9000' }))}`;

const CAMP_LETTER = `<p>Dear parents,</p>
<p>the camp in the hills is back: five days, one river, no phones. Sign up in the app until the end of the month.</p>
<figure><img src="${PICTURE}" alt="The team at the camp last year"></figure>
<h3>A day at the camp</h3>
<table><tbody><tr><th>Time</th><th>What we do</th><th>Where</th></tr>
<tr><td>7:30</td><td>A run before breakfast (nobody has to)</td><td>Along the river</td></tr>
<tr><td>9:00</td><td>Training in three groups</td><td>Both pitches</td></tr>
<tr><td>14:00</td><td>Swimming, climbing or a long sleep</td><td>Lake</td></tr>
<tr><td>20:00</td><td>Campfire</td><td>Behind the lodge</td></tr></tbody></table>
<h3>What to bring</h3>
<ul><li>Boots, trainers and something for the evening</li><li>A sleeping bag and a warm blanket</li><li>The two forms below, signed</li></ul>
<p>Questions? Write to <a href="mailto:camp@riverside.example.org">camp@riverside.example.org</a> or ask Max after training.</p>`;

const UNSEEN: Partial<Mail> = { seen_by: [] };

const LETTERS: Letter[] = [
  ['Summer camp: places are open', CAMP_LETTER, 1, UNSEEN],
  ['Your pitch needs you', 'On Saturday we mend the fence. Gloves and sausages are provided.', 6, UNSEEN],
  ['Thank you for a great autumn', 'Two hundred and fourteen members, eleven teams and one new kitchen.', 30],
  [null, 'The car park is closed on Thursday. Please come by bike or use the school’s.', 9],
  ['Spring fees: how to pay', 'You find your payment in the app. Brothers and sisters get ten per cent off.', 17],
  ['New coach for the goalkeepers', 'Welcome, Ingrid! She played in the second league and has time on Wednesdays.', 24],
  ['Kit order closes on Sunday', 'Measure first, order then: last year eleven shirts came back.', 41],
  ['General meeting: the minutes', 'All reports were accepted, the cake was finished.', 58],
  ['We are looking for referees', 'The course takes two weekends, the club pays for it.', 73],
  ['Lost and found', 'Four jackets, nine bottles and one tooth brace are waiting in the blue box.', 96],
];

/** One a week, for those who like to scroll. */
const NEWSLETTERS = 30;
const NEWS = [
  'The under-elevens have won their tournament, and the whole bus sang.',
  'Training moves indoors: bring clean shoes.',
  'Saturday is match day on both pitches. The grill opens at ten.',
  'Our groundsman turns sixty. Bring a song.',
  'The floodlights work again. Thank you, Alan!',
  'Twelve new members in one week: please learn their names.',
];

const newsletters = (): Letter[] =>
  Array.from({ length: NEWSLETTERS }, (_, week) => [
    `The week at the club, no. ${NEWSLETTERS - week}`,
    `${NEWS[week % NEWS.length]}</p><p>See you at the pitch!`,
    11 + week * 7,
  ]);

export const mails = collection<Mail>('mailing-messages', ({ club, records }) => {
  const readers = records(members)
    .all()
    .map(({ id }) => id);
  return [...LETTERS, ...(club.id === 12 ? newsletters() : [])].map(([subject, text, daysAgo, more], index) => {
    const sent_at = timeOnDay(-daysAgo, '09:00');
    return {
      id: index + 1,
      name: subject,
      subject,
      content: text.startsWith('<') ? text : `<p>${text}</p><p>${String(club['contact_name'])}, ${club.name}</p>`,
      content_preview: `<p>${text.startsWith('<') ? 'Five days, one river, no phones. Sign up until the end of the month.' : text.split('</p>')[0]}</p>`,
      sender_type: 1,
      target_group: 2,
      state: 2,
      is_for_club: true,
      last_sent_at: sent_at,
      created_at: timeOnDay(-daysAgo, '08:30'),
      seen_by: readers,
      ...more,
    };
  });
});

/** What came with a message. */
export interface MailAttachment {
  id: string;
  mailing_message_id: number;
  type: 'document' | 'file';
  /** Of the document, or of the stored file. */
  relation_id: number;
  name: string | null;
  filename: string | null;
  fallback_name: string | null;
  [field: string]: unknown;
}

type Row = Pick<MailAttachment, 'mailing_message_id' | 'type' | 'relation_id' | 'name' | 'filename'>;

const ATTACHMENTS: Row[] = [
  { mailing_message_id: 1, type: 'document', relation_id: 4, name: 'Travel forms', filename: null },
  {
    mailing_message_id: 1,
    type: 'file',
    relation_id: 1031,
    name: 'Parental consent',
    filename: 'parental-consent.pdf',
  },
  { mailing_message_id: 1, type: 'file', relation_id: 1032, name: null, filename: 'health-form.pdf' },
  { mailing_message_id: 5, type: 'document', relation_id: 2, name: 'Membership fees', filename: null },
  { mailing_message_id: 7, type: 'file', relation_id: 1131, name: 'Size table', filename: 'size-table.pdf' },
];

export const mailAttachments = collection<MailAttachment>('mailing-attachments', ({ club }) =>
  (club.id === 12 ? ATTACHMENTS : []).map((attachment, index) => ({
    id: `attachment-${index + 1}`,
    ...attachment,
    fallback_name: attachment.name,
    is_secured: false,
    created_at: timeOnDay(-20, '08:00'),
    updated_at: timeOnDay(-20, '08:00'),
  })),
);
