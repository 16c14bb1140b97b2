/** The season's columns, as queries name them. */
export const SeasonProperty = {
  id: 'id',
  name: 'name',
  range: 'range',
  is_active: 'is_active',
  teams_count: 'teams_count',
  season_group_id: 'season_group_id',
  allow_members_team_selection: 'allow_members_team_selection',
} as const;
