import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';

/** An e-mail that the staff write: who gets it is still open. */
interface DraftMail {
  id: number;
  name: string;
  /** 0: not sent yet. */
  state: number;
  created_at: string;
  recipient_ids: number[];
}

export const draftMails = collection<DraftMail>('draft-mails', () =>
  ['Kit day', 'Lift sharing for the away match', 'Autumn news'].map((name, index) => ({
    id: index + 1,
    name,
    state: index < 2 ? 0 : 2,
    created_at: timeOnDay(-1 - 4 * index, '20:10'),
    recipient_ids: [],
  })),
);
