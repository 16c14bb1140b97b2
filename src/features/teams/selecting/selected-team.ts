import type { Season } from '../records/season';
import type { SeasonGroup } from '../records/season-group';
import type { Team } from '../records/team';

/** "Football / 2026/27 / Under 13 girls": the group only where there are several, the season once they are known. */
export function describeSelectedTeam(
  team: Pick<Team, 'name' | 'season_id'>,
  seasons: readonly Season[],
  groups: readonly SeasonGroup[],
  texts: { noSeason: string },
): string {
  const season = seasons.find(({ id }) => id === team.season_id);
  const group = groups.length > 1 && season && groups.find(({ id }) => id === season.season_group_id);
  const seasonName = season ? season.name : seasons.length ? texts.noSeason : null;
  return [group ? group.name : null, seasonName, team.name].filter((part) => part).join(' / ');
}
