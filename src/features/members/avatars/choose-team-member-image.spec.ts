import { TeamMember } from '@features/teams/records/team-member';
import { type TeamMemberImagePriority, chooseTeamMemberImage } from './choose-team-member-image';

describe('chooseTeamMemberImage', () => {
  it.each<[TeamMemberImagePriority, object, number | null, boolean]>([
    ['preferPlayer', { player_image_id: 1, organizer_image_id: 2 }, 1, false],
    ['preferPlayer', { organizer_image_id: 2 }, 2, false],
    ['preferOrganizer', { player_image_id: 1, organizer_image_id: 2 }, 2, false],
    ['onlyPlayer', { organizer_image_id: 2, member: { image_id: 3 } }, 3, true],
    ['onlyOrganizer', { player_image_id: 1, member: {} }, null, false],
  ])('with %s of %j is %s, a stand-in: %s', (priority, data, imageId, isStandIn) => {
    expect(chooseTeamMemberImage(new TeamMember(data), priority)).toEqual({ imageId, isStandIn });
  });
});
