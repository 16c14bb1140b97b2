import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import type { Team } from './records/team';

/** Some teams hide their players from each other; their staff is always shown. */
export function canSeeTeamMembers(
  team: Team | null | undefined,
  permissions: Pick<ObjectsPermissionsService, 'canActiveMember'>,
): boolean {
  if (!team) return false;
  const query = { object: team, permission: 'access', relatedObjectType: REFERENCE_TYPE.teamMember };
  return !team.hide_team_members || permissions.canActiveMember(query);
}
