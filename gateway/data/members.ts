import { collection } from '../core/collection.ts';

export interface Member {
  id: number;
  first_name: string;
  last_name: string;
  birthdate: string;
  image_id: number | null;
  is_admin: boolean;
  personal_data_check: { is_required: boolean; [field: string]: unknown };
  [field: string]: unknown;
}

const member = (id: number, first_name: string, last_name: string, birthdate: string): Member => ({
  id,
  first_name,
  last_name,
  birthdate,
  image_id: 1000 + id,
  is_admin: id === 101,
  personal_data_check: { is_required: false },
});

export const members = collection<Member>('members', ({ club }) =>
  club.id === 12
    ? [
        member(71, 'Emily', 'Novak', '2014-05-09'),
        member(72, 'Oliver', 'Novak', '2016-09-21'),
        member(81, 'Bob', 'Turner', '1996-02-17'),
        member(101, 'Max', 'Hartley', '1983-11-04'),
      ]
    : [member(91, 'Eve', 'Lindqvist', '2001-07-30')],
);
