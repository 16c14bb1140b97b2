import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { members } from './members.ts';
import { someName } from './names.ts';
import { users } from './users.ts';

/** Somebody who acts for members, mostly a parent. */
export interface Representative {
  id: number;
  first_name: string;
  last_name: string;
  contact_email: string | null;
  phone_number: string | null;
  user_id: number | null;
  member_ids: number[];
  [field: string]: unknown;
}

export const representatives = collection<Representative>('member-representatives', ({ club, records }) => {
  const accounts = records(users)
    .all()
    .filter(({ is_representative }) => is_representative);
  const known = accounts.map(({ id, first_name, last_name, email, member_ids }) => ({
    id,
    first_name,
    last_name,
    contact_email: email,
    phone_number: '(+44)1632960700',
    user_id: id,
    member_ids,
  }));
  const grandfather = {
    id: 90,
    first_name: 'Karel',
    last_name: 'Novak',
    contact_email: null,
    phone_number: null,
    user_id: null,
    member_ids: [71, 72],
  };
  const children = records(members)
    .all()
    .filter(({ birthdate, user_id }) => birthdate > '2011' && !user_id);
  const parents = children.slice(0, 60).map((child, index) => {
    const pick = new Picker(5000 + index);
    const { first_name } = someName(pick);
    return {
      id: 100 + index,
      first_name,
      last_name: child.last_name,
      contact_email: `${first_name}.${child.last_name}.${index}@example.org`.toLowerCase(),
      phone_number: `(+44)77009${String(10000 + pick.whole(89999))}`,
      user_id: null,
      // Whose child has left stays known to the club.
      member_ids: index === 7 ? [] : [child.id],
      last_login_at: timeOnDay(-pick.whole(30), '20:15'),
    };
  });
  return [...known, ...(club.id === 12 ? [grandfather] : []), ...parents];
});
