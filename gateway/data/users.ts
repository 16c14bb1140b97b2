import { collection } from '../core/collection.ts';
import type { Rights } from './rights.ts';

/** An account: it acts for one member or several. */
export interface User {
  id: number;
  email: string;
  password: string;
  first_name: string;
  last_name: string;
  language_id: string;
  is_admin: boolean;
  has_mobile_app: boolean;
  member_ids: number[];
  /** The user acts for members as their parent, and isn't a member. */
  is_representative?: boolean;
  /** Asked for after the password when it is set. */
  one_time_code?: string;
  /** The phone doesn't know the account's codes yet: a QR code comes along. */
  has_new_code_app?: boolean;
  unread_notifications_count?: number;
  rights?: Partial<Rights>;
}

type Account = Pick<User, 'id' | 'email' | 'first_name' | 'last_name' | 'member_ids'> & Partial<User>;

const account = (one: Account): User => ({
  password: 'riverside',
  language_id: 'en',
  is_admin: false,
  has_mobile_app: true,
  ...one,
});

const RIVERSIDE: Account[] = [
  {
    id: 7,
    email: 'ann@example.org',
    first_name: 'Ann',
    last_name: 'Novak',
    member_ids: [71, 72],
    is_representative: true,
  },
  { id: 8, email: 'bob@example.org', first_name: 'Bob', last_name: 'Turner', member_ids: [81] },
  { id: 10, email: 'max@example.org', first_name: 'Max', last_name: 'Hartley', member_ids: [101], is_admin: true },
];

const HILLTOP: Account[] = [
  { id: 9, email: 'eve@example.org', first_name: 'Eve', last_name: 'Lindqvist', member_ids: [91] },
];

export const users = collection<User>('users', ({ club }) => (club.id === 12 ? RIVERSIDE : HILLTOP).map(account));
