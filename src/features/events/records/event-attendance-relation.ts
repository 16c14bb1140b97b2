import { nameTable } from '@core/lib/name-table';

/** What a query may ask for beside the fields of attendances. */
export const EventAttendanceRelation = nameTable(
  'event',
  'member',
  'attendance_type',
  'payments',
  'trainer_role',
  'position',
  'reward_member_account_transaction',
  'bonus_member_account_transaction',
  'fee_member_account_transaction',
  'final_reward_amount',
  'final_bonus_amount',
  'distinct_stated_by_user',
  'distinct_confirmed_by_user',
  'distinct_bonus_stated_by_user',
  'distinct_fee_stated_by_user',
  'distinct_reward_stated_by_user',
  'covid_infectivity',
  'confirmed_by_representative',
  'reward_member_account',
);
