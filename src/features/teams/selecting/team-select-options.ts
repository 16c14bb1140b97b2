import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { SeasonGroupProperty, SeasonGroupRelation } from '../records/season-group-property';
import type { SeasonGroup } from '../records/season-group';
import { SeasonProperty } from '../records/season-property';
import type { Season } from '../records/season';
import type { TeamBase } from '../records/team-base';

/** What the selects need of each record. */
export const TEAM_SELECT_FIELDS = ['id', 'name', 'season_id'] as const;
export const SEASON_SELECT_FIELDS = [
  SeasonProperty.id,
  SeasonProperty.name,
  SeasonProperty.teams_count,
  SeasonProperty.season_group_id,
] as const;
export const SEASON_GROUP_SELECT_FIELDS = [
  SeasonGroupProperty.id,
  SeasonGroupProperty.name,
  SeasonGroupRelation.seasons_count,
] as const;

/** A season without teams can't be chosen. */
export const toSeasonOption = ({ id, name, teams_count }: Season): SelectControlOption<number> => ({
  value: id,
  label: name,
  isDisabled: teams_count === 0,
});

export const toSeasonOptions = (seasons: readonly Season[]): SelectControlOption<number>[] =>
  seasons.map(toSeasonOption);

export const toSeasonGroupOptions = (groups: readonly SeasonGroup[]): SelectControlOption<number>[] =>
  groups.map(({ id, name, seasons_count }) => ({ value: id, label: name, isDisabled: seasons_count === 0 }));

export const toTeamOptions = (teams: readonly TeamBase[]): SelectControlOption<number>[] =>
  teams.map(({ id, name }) => ({ value: id, label: name }));
