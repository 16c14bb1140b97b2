import { nameTable } from '@core/lib/name-table';

/** Fields by which messages can be filtered and sorted, and to which an answer can be limited. */
export const MailingMessageField = nameTable(
  'id',
  'name',
  'season_id',
  'sender_type',
  'subject',
  'content',
  'target_group',
  'last_sent_at',
  'state',
  'has_teams',
  'has_members',
  'created_by_user_id',
  'created_by_member_id',
  'is_for_club',
  'can_send',
  'created_at',
  'updated_at',
  'sender_email',
  'send_at',
  'team_group_id',
);
