/** What a list of representatives can be filtered by, sorted by or asked for. */
export enum MemberRepresentativeColumn {
  members_count = 'members_count',
  app_login_at = 'app_login_at',
  last_login_at = 'last_login_at',
  active_member_invitation = 'active_member_invitation',
  has_main_member = 'has_main_member',
  user_id = 'user_id',
}
