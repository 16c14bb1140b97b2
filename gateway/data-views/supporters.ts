import { sharedCollection } from '../core/collection.ts';
import { dayFromToday } from '../core/dates.ts';
import { Picker } from '../data/drawings/picker.ts';
import { someName } from '../data/names.ts';
import type { DataView } from './data-view.ts';

export interface Supporter {
  id: number;
  full_name: string;
  /** A portrait of the first club. */
  image_id: number;
  [column: string]: unknown;
}

const TOWNS = ['Riverside', 'Hilltop', 'Kingsmead', 'Northbank', 'Oakfield', 'Harbour'];

/** The people in the stands: two thousand of them, for lists that have to stay quick. */
export const supporters = sharedCollection<Supporter>('supporters', () =>
  Array.from({ length: 2000 }, (_, index) => {
    const pick = new Picker(90_000 + index);
    const { first_name, last_name, gender } = someName(pick);
    return {
      id: index + 1,
      full_name: `${first_name} ${last_name}`,
      gender,
      image_id: 1201 + pick.whole(200),
      age: 6 + pick.whole(80),
      town: pick.one(TOWNS),
      matches: pick.whole(40),
      donation: { value: pick.whole(50) * 5, currency_id: 'GBP' },
      since: dayFromToday(-pick.whole(9000)),
      has_season_ticket: pick.chance(0.3),
    };
  }),
);

export const supportersView: DataView<Supporter> = {
  name: 'supporters',
  columns: [
    { key: 'full_name', label: 'Name', type: 'String' },
    { key: 'age', label: 'Age', type: 'Int' },
    { key: 'gender', label: 'Gender', type: 'Enum<String,gender>' },
    { key: 'town', label: 'Town', type: 'String' },
    { key: 'matches', label: 'Matches seen', type: 'Int', group: 'Season' },
    { key: 'donation', label: 'Donation', type: 'MonetaryAmount', group: 'Season', sortable: false },
    { key: 'since', label: 'Supporter since', type: 'Date', group: 'Season' },
    { key: 'has_season_ticket', label: 'Season ticket', type: 'Bool', group: 'Season' },
  ],
  defaults: { properties: ['full_name', 'age', 'town', 'matches'], sorts: ['full_name'] },
  rows: ({ records }) => records(supporters).all(),
  search: ['full_name', 'town'],
  permissions: ({ id }) => ({ read: true, write: id % 7 ? true : 'Only the treasurer may change season tickets.' }),
  extra: { image_id: ({ image_id }) => image_id },
};
