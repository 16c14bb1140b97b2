import { sortBy } from '@core/lib/sort-by';
import type { PlayerPosition } from '@features/members/records/player-position';
import { TeamMember } from '../records/team-member';
import { TrainerRole } from '../records/trainer-role';
import type { TrainingGroup } from '../records/training-group';

export interface RosterGroup {
  name: string | null;
  teamMembers: TeamMember[];
}

/** Everybody, or only those in the training group. */
export function ofTrainingGroup(
  teamMembers: readonly TeamMember[],
  trainingGroup: TrainingGroup | null,
): readonly TeamMember[] {
  const ids = trainingGroup && new Set(trainingGroup.team_members_ids);
  return ids ? teamMembers.filter(({ id }) => ids.has(id)) : teamMembers;
}

/** In the order of the positions; last those without one, or with one that is not known here. */
export function groupPlayersByPosition(
  players: readonly TeamMember[],
  positions: readonly PlayerPosition[],
  noPosition: string,
): RosterGroup[] {
  const known = new Set(positions.map(({ id }) => id));
  const sorted = sortBy([...positions]).asc(({ order }) => order);
  return [
    ...sorted.map(({ id, name }) => ({
      name: name ?? null,
      teamMembers: players.filter(({ position_id }) => position_id === id),
    })),
    { name: noPosition, teamMembers: players.filter(({ position_id }) => !position_id || !known.has(position_id)) },
  ].filter(({ teamMembers }) => teamMembers.length);
}

/** Each with the record of their role, or one that says that there is none. */
export function withTrainerRoles(
  organizers: readonly TeamMember[],
  roles: readonly TrainerRole[],
  noRole: string,
): TeamMember[] {
  const missing = new TrainerRole({ name: noRole });
  return organizers.map((organizer) => {
    const role = roles.find(({ id }) => id === organizer.trainer_role_id);
    return Object.assign(new TeamMember(), organizer, { trainer_role: role ?? missing });
  });
}
