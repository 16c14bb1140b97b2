import { nameTable } from '@core/lib/name-table';

/** What a request for messages can ask for beside their own fields. */
export const MailingMessageRelation = nameTable(
  'member_ids',
  'team_pivots',
  'my_outgoing',
  'content_preview',
  'was_seen_by_me',
  'mailing_attachments_count',
);
