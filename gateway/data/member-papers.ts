import { collection } from '../core/collection.ts';
import { dayFromToday, timeOnDay } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { members } from './members.ts';

/** A medical check-up that the club has accepted. */
export interface HealthCheckup {
  id: number;
  member_id: number;
  file_id: number;
  filename: string;
  validity: { from: string | null; to: string | null };
  note: string | null;
  created_at: string;
  [field: string]: unknown;
}

/** A document that the club shares with one member. */
export interface MemberFile {
  id: number;
  member_id: number;
  file_id: number;
  name: string | null;
  filename: string;
  created_at: string;
  [field: string]: unknown;
}

/** Emily's runs out soon, Bob's has ended; the one before last was photographed. */
const CHECKUPS: [id: number, member: number, from: number, to: number, filename: string][] = [
  [1, 71, -1075, -710, 'check-up-emily.pdf'],
  [2, 71, -710, -345, 'check-up-emily-2.pdf'],
  [3, 71, -345, 20, 'check-up-photo.svg'],
  [4, 81, -372, -7, 'check-up-turner.pdf'],
];

export const healthCheckups = collection<HealthCheckup>('health-checkups', ({ records }) =>
  CHECKUPS.filter(([, member_id]) => records(members).get(member_id)).map(([id, member_id, from, to, filename]) => ({
    id,
    member_id,
    file_id: 20_000 + id,
    filename,
    validity: { from: dayFromToday(from), to: dayFromToday(to) },
    note: null,
    created_by_user_id: 10,
    created_at: timeOnDay(from + 2, '19:10'),
  })),
);

const PAPERS: [name: string | null, filename: string][] = [
  ['Certificate of the spring tournament', 'spring-tournament.pdf'],
  ['Photo for the licence', 'licence-photo.svg'],
  ['Packing list for the summer camp', 'camp-packing-list.pdf'],
  ['Confirmation for school', 'school.pdf'],
  [null, 'Bus timetable away matches.pdf'],
  ['Your goals this season', 'goals.csv'],
  ['Training plan for the winter break', 'winter-training.pdf'],
  ['Certificate: 100 trainings', 'hundred-trainings.pdf'],
];

/** Three to eight for everybody, over the last year. */
export const memberFiles = collection<MemberFile>('member-files', ({ records }) =>
  records(members)
    .all()
    .flatMap(({ id: member_id }) => {
      const pick = new Picker(9000 + member_id);
      return PAPERS.slice(0, 3 + pick.whole(6)).map(([name, filename], index) => ({
        id: member_id * 10 + index,
        member_id,
        file_id: 100_000 + member_id * 10 + index,
        name,
        filename,
        access_type: 1,
        tag_ids: [],
        event_id: null,
        created_by_user_id: 10,
        created_at: timeOnDay(-5 - index * 42 - pick.whole(30), '16:45'),
        updated_at: timeOnDay(-5 - index * 42, '16:45'),
        deleted_at: null,
      }));
    }),
);

export const insuranceCompanies = collection<{ id: number; name: string; [field: string]: unknown }>(
  'insurance-companies',
  () => [
    { id: 1, name: 'National Health', short_name: 'NH', code: '111', country_id: 'gb' },
    { id: 2, name: 'Riverside Mutual', short_name: 'RM', code: '207', country_id: 'gb' },
  ],
);
