import type { TeamMember } from '@features/teams/records/team-member';
import type { TrainingGroup } from '@features/teams/records/training-group';
import type { Post } from '../records/post';
import type { PostVote } from '../records/post-vote';

/** Whose answer is still to come. A post for some groups only waits for their players, and for all of the staff. */
export function membersWithoutVote(
  post: Post,
  votes: readonly PostVote[],
  roster: readonly TeamMember[],
  groups: readonly TrainingGroup[],
): TeamMember[] {
  const voters = new Set(votes.map(({ member_id }) => member_id));
  const addressed = groups.filter(({ id }) => post.training_group_ids?.includes(id));
  const players = new Set(addressed.flatMap(({ team_members_ids }) => team_members_ids ?? []));
  return roster
    .filter(({ id, is_player }) => !is_player || !addressed.length || players.has(id))
    .filter(({ member_id }) => !voters.has(member_id));
}
