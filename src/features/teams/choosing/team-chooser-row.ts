import { sortBy } from '@core/lib/sort-by';
import { TeamBase } from '../records/team-base';
import type { TrainingGroup } from '../records/training-group';

export interface TeamChooserRow {
  team: TeamBase;
  trainingGroups: TrainingGroup[];
  /** Only some training groups are chosen, not the whole team. */
  someSelected: boolean;
}

export function toTeamChooserRows(
  teams: readonly Pick<TeamBase, 'id' | 'name'>[],
  trainingGroups: readonly TrainingGroup[],
  chosenGroupIds: readonly number[],
): TeamChooserRow[] {
  return teams.map(({ id, name }) => {
    const own = sortBy(trainingGroups.filter(({ team_id }) => team_id === id)).asc(({ order }) => order);
    const someSelected = own.some((group) => chosenGroupIds.includes(group.id));
    return { team: new TeamBase({ id, name }), trainingGroups: own, someSelected };
  });
}
