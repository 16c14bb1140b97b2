import { ManagementTeam } from './management-team';
import { Season } from './season';
import { SeasonGroup } from './season-group';
import { Team } from './team';
import { TeamMember } from './team-member';

describe('Team', () => {
  it('fills a new team with the usual settings and leaves out what somebody must choose', () => {
    const body = new Team({}).inCreateFormat;
    expect(body).toMatchObject({
      training_plan_config: 'on',
      games_display_config: 'show_individually',
      upcoming_events_visibility_type: 1,
      watch_attendance: true,
      visible: false,
      birth_year_range: { from: null, to: null },
      color: null,
    });
    expect(Object.values(body?.['configuration'] as object)).toEqual(Array(9).fill(null));
    const mustChoose = ['name', 'season_id', 'access_type', 'jersey_number_type', 'is_for_registration'];
    for (const key of [...mustChoose, 'source_team_id', 'is_independent']) expect(body).not.toHaveProperty(key);
  });

  it('changes nothing that an update does not name', () => {
    const team = new ManagementTeam({ name: 'Under 13 girls', source_team_id: 4, is_independent: true });
    expect(team.inUpdateFormat).toEqual({ name: 'Under 13 girls', source_team_id: 4, is_independent: true });
  });

  it.each<[object, string]>([
    [{ team_member: { is_organizer: true, is_player: true } }, 'team-member-is-organizer'],
    [{ team_member: { is_player: true } }, 'team-member-is-assigned'],
    [{ access_type: 'squad' }, 'team-member-is-not-assigned'],
    [{ access_type: 'group' }, 'team-member-is-not-assigned-multiple'],
  ])('shows the place of the acting member in %o', (team, icon) =>
    expect(new Team(team).accessTypeIconName).toBe(icon),
  );

  it('knows jersey numbers in squads only, and a season that it is merely listed under', () => {
    expect(new Team({ access_type: 'group', jersey_number_type: 1 }).hasJerseyNumberEnabled).toBe(false);
    expect(new Team({ access_type: 'squad', jersey_number_type: 1 }).hasJerseyNumberEnabled).toBe(true);
    expect(new Team({ season_id: null, target_season_id: null }).isDependent).toBe(false);
    expect(new Team({ season_id: 6, target_season_id: 7 }).isDependent).toBe(true);
  });
});

describe('TeamMember', () => {
  it('sends a reward as its number', () => {
    const member = new TeamMember({ reward_amount: { value: 12.5, formatted: '12.50 €' } });
    expect(member.inCreateFormat).toMatchObject({
      event_attendance_expected: true,
      is_visible: true,
      reward_type: 0,
      reward_amount: 12.5,
    });
  });

  const years = (from: number | null, to: number | null) => ({ birth_year_range: { from, to } });

  it.each<[string | null, object, boolean]>([
    ['2010-01-01', years(2010, null), true],
    ['2009-12-31', years(2010, null), false],
    ['2012-12-31', years(null, 2012), true],
    ['2013-01-01', years(null, 2012), false],
    ['2010-01-01', years(2010, 2012), true],
    ['2012-12-31', years(2010, 2012), true],
    [null, years(2010, null), false],
    [null, years(null, null), true],
    ['2011-05-05', { gender: 'f' }, false],
    ['2011-05-05', { gender: 'm' }, true],
  ])('born on %s, may play in %o: %s', (birthdate, team, expected) => {
    expect(new TeamMember({ member: { birthdate, gender: 'm' }, team }).isMemberValidPlayer).toBe(expected);
  });

  it('is no valid player while member or team is unknown', () => {
    expect(new TeamMember({ member: {} }).isMemberValidPlayer).toBe(false);
    expect(new TeamMember({ team: {} }).isMemberValidPlayer).toBe(false);
  });
});

describe('Season', () => {
  const season = (from: string | null) => new Season({ range: { from, to: null } });

  it.each<[string | null, string | null, boolean]>([
    ['2026-09-01', '2025-09-01', true],
    ['2025-09-01', '2026-09-01', false],
    ['2026-09-01', '2026-09-01', false],
    ['2026-09-01', null, false],
    [null, '2026-09-01', false],
  ])('from %s begins after one from %s: %s', (from, other, expected) =>
    expect(season(from).isAfter(season(other))).toBe(expected),
  );

  it('keeps the default group as it is', () => {
    const group = new SeasonGroup({ name: 'Football', is_default: true });
    expect(group.inCreateFormat).toEqual({ name: 'Football', is_default: true });
    expect(group.inUpdateFormat).toEqual({ name: 'Football' });
  });
});
