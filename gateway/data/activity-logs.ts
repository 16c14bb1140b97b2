import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { members } from './members.ts';
import { representatives } from './representatives.ts';
import { users } from './users.ts';

const MEMBER = 27;
const REPRESENTATIVE = 30;
const CHANGE = 2;
const NOTIFICATION = 7;
const EMAIL = 8;

/** One thing that has happened to a record. */
interface ActivityLog {
  id: number;
  user_id: number | null;
  object_type: number;
  model_id: string;
  type: number;
  label: string;
  title: string | null;
  meta: unknown;
  created_at: string;
}

type Entry = Pick<ActivityLog, 'type' | 'label' | 'title' | 'meta'>;

const ENTRIES: Entry[] = [
  { type: CHANGE, label: 'Record changed', title: 'Phone', meta: { phone_number: ['(+44)7700900111', null] } },
  { type: CHANGE, label: 'Record changed', title: 'Address', meta: { city: ['Ferryton', 'Riverside'] } },
  { type: EMAIL, label: 'Notification sent', title: 'Your membership fee is due on Friday', meta: null },
  { type: NOTIFICATION, label: 'Notification sent', title: 'Training moved to the small hall', meta: null },
  { type: CHANGE, label: 'Added to a roster', title: null, meta: null },
  { type: CHANGE, label: 'Medical check-up uploaded', title: null, meta: { file_id: 5 } },
  { type: NOTIFICATION, label: 'Notification sent', title: 'New photos from Sunday’s match', meta: null },
  { type: CHANGE, label: 'Personal data confirmed', title: null, meta: null },
];

/** Emily has had a busy season, others a quieter one. */
const lengthFor = (id: number): number => (id === 71 || id === 101 ? 40 : 1 + (id % 5));

export const activityLogs = collection<ActivityLog>('activity-logs', ({ records }) => {
  const accounts = records(users).all();
  const subjects = [
    ...records(members)
      .all()
      .map(({ id }) => ({ id, object_type: MEMBER })),
    ...records(representatives)
      .all()
      .map(({ id }) => ({ id, object_type: REPRESENTATIVE })),
  ];
  return subjects
    .flatMap(({ id, object_type }) =>
      Array.from({ length: lengthFor(id) }, (_, index) => {
        const pick = new Picker(id * 50 + index);
        const entry = ENTRIES[(id + index) % ENTRIES.length];
        return {
          ...entry,
          object_type,
          model_id: String(id),
          // What the club's computer does by itself has no user.
          user_id: entry.type === CHANGE ? pick.one(accounts).id : null,
          created_at: timeOnDay(-3 * index, `${10 + pick.whole(9)}:${10 + pick.whole(49)}`),
        };
      }),
    )
    .map((log, index) => ({ id: index + 1, ...log }));
});
