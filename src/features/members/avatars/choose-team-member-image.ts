import type { TeamMember } from '@features/teams/records/team-member';

/** Which of the pictures that were taken for the team counts. */
export type TeamMemberImagePriority = 'preferPlayer' | 'preferOrganizer' | 'onlyPlayer' | 'onlyOrganizer';

type TeamImages = Pick<TeamMember, 'player_image_id' | 'organizer_image_id'>;

const TEAM_IMAGES: Readonly<Record<TeamMemberImagePriority, (images: TeamImages) => number | null | undefined>> = {
  preferPlayer: ({ player_image_id, organizer_image_id }) => player_image_id || organizer_image_id,
  preferOrganizer: ({ player_image_id, organizer_image_id }) => organizer_image_id || player_image_id,
  onlyPlayer: ({ player_image_id }) => player_image_id,
  onlyOrganizer: ({ organizer_image_id }) => organizer_image_id,
};

/** Without a picture for the team the one of the profile stands in. */
export function chooseTeamMemberImage(
  teamMember: TeamMember,
  priority: TeamMemberImagePriority,
): { imageId: number | null; isStandIn: boolean } {
  const teamImageId = TEAM_IMAGES[priority](teamMember);
  if (teamImageId) return { imageId: teamImageId, isStandIn: false };
  const profileImageId = teamMember.member?.image_id;
  return { imageId: profileImageId || null, isStandIn: !!profileImageId };
}
