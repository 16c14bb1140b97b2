import { AttendanceType } from '../records/attendance-type';

export const COMING_TYPE_ID = 1;
export const ILL_TYPE_ID = 3;
const COACHING_TYPE_ID = 5;

export const ATTENDANCE_TYPES: readonly AttendanceType[] = (
  [
    [COMING_TYPE_ID, 'Coming', 'yes', 'check'],
    [2, 'Coming late', 'yes', 'check'],
    [ILL_TYPE_ID, 'Ill', 'no', 'cross'],
    [COACHING_TYPE_ID, 'Coaching', 'yes', 'check'],
  ] as const
).map(
  ([id, label, meaning, icon]) =>
    new AttendanceType({
      id,
      label,
      meaning,
      icon,
      is_default: id === COMING_TYPE_ID,
      is_for_organizing: id === COACHING_TYPE_ID,
    }),
);
