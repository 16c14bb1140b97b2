/** What every request for posts asks for beside their own fields. */
export const POST_DEFAULT_RELATIONS = [
  'my_votes',
  'survey_choices',
  'comments_count',
  'attachments',
  'was_seen_by_me',
  'content_meta',
  'share_link',
  'images',
] as const;
