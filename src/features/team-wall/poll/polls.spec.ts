import { TeamMember } from '@features/teams/records/team-member';
import { TrainingGroup } from '@features/teams/records/training-group';
import { Post } from '../records/post';
import { PostChoice } from '../records/post-choice';
import { PostVote } from '../records/post-vote';
import { canVote } from './can-vote';
import { membersWithoutVote } from './members-without-vote';

describe('a poll', () => {
  it.each<[string, number | null, number[], string | null, boolean[]]>([
    ['without a limit', null, [1], null, [true, true]],
    ['with one vote that moves', 1, [1], null, [true, true]],
    ['with all votes given', 2, [1, 3], null, [true, false]],
    ['that takes no votes', 0, [], null, [false, false]],
    ['that has ended', null, [1], '2020-01-01 10:00:00', [false, false]],
  ])('%s', (_, choice_limit, voted, can_vote_until, answers) => {
    const my_votes = voted.map((post_choice_id) => ({ post_choice_id }));
    const post = new Post({ choice_limit, my_votes, can_vote_until });
    expect([1, 2].map((id) => canVote(new PostChoice({ id }), post))).toEqual(answers);
  });

  it('waits for those whom it addresses', () => {
    const roster = [
      { id: 1, member_id: 11, is_player: true },
      { id: 2, member_id: 12, is_player: true },
      { id: 3, member_id: 13, is_player: true },
      { id: 4, member_id: 14, is_player: false },
    ].map((data) => new TeamMember(data));
    const groups = [new TrainingGroup({ id: 7, team_members_ids: [1, 2] })];
    const waitingFor = (training_group_ids: number[]) =>
      membersWithoutVote(new Post({ training_group_ids }), [new PostVote({ member_id: 11 })], roster, groups).map(
        ({ id }) => id,
      );
    expect(waitingFor([7])).toEqual([2, 4]);
    expect(waitingFor([])).toEqual([2, 3, 4]);
    expect(waitingFor([8])).toEqual([2, 3, 4]);
  });
});
