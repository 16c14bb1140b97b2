import { collection } from '../core/collection.ts';
import { teamMembers } from './team-members.ts';

export interface TrainingGroup {
  id: number;
  name: string;
  team_id: number;
  order: number;
  team_members_ids: number[];
  [field: string]: unknown;
}

const GOALKEEPER = 1;
const ASSISTANT = 2;

export const trainingGroups = collection<TrainingGroup>('training-groups', ({ club, records }) => {
  const ofTeam = (teamId: number) =>
    records(teamMembers)
      .all()
      .filter(({ team_id }) => team_id === teamId);
  const [goalkeepers, beginners, staff] = [
    ofTeam(5).filter(({ position_id, trainer_role_id }) => position_id === GOALKEEPER || trainer_role_id === ASSISTANT),
    ofTeam(5).filter(({ is_player }, index) => is_player && index % 4 === 1),
    ofTeam(5).filter(({ is_organizer }) => is_organizer),
  ];
  const groups: [name: string, team: number, people: { id: number }[]][] =
    club.id === 12
      ? [
          ['Goalkeepers', 5, goalkeepers],
          ['Beginners', 5, beginners],
          ['Match day helpers', 5, staff],
          ['Goalkeepers', 9, ofTeam(9).filter(({ position_id }) => position_id === GOALKEEPER)],
          ['Reserves', 9, ofTeam(9).slice(0, 8)],
        ]
      : [['Sprints', 23, ofTeam(23).slice(0, 12)]];
  return groups.map(([name, team_id, people], order) => ({
    id: order + 1,
    name,
    description: null,
    team_id,
    order,
    team_members_ids: people.map(({ id }) => id),
  }));
});
