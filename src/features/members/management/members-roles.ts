import type { MemberRoleEntry } from '../records/member-role-entry';

type RoleEntry = Pick<MemberRoleEntry, 'role_ids'> & { team_group_id?: number | string | null };

const isOf = (entry: RoleEntry, teamGroupId: number | null): boolean =>
  String(entry.team_group_id ?? '') === String(teamGroupId ?? '');

/** Those of one team group, or of the whole club for null. */
export const rolesOf = (entries: readonly RoleEntry[] | null | undefined, teamGroupId: number | null): number[] =>
  entries?.find((entry) => isOf(entry, teamGroupId))?.role_ids ?? [];

/** What is to be saved. Groups that could not be chosen for keep what they have. */
export function membersRoles(
  wholeClub: readonly number[] | null,
  groups: Readonly<Record<string, readonly number[] | null>>,
  before: readonly RoleEntry[],
): RoleEntry[] {
  const everywhere = [...(wholeClub ?? [])];
  const chosen = Object.entries(groups).map(([team_group_id, roles]) => ({
    team_group_id,
    role_ids: (roles ?? []).filter((id) => !everywhere.includes(id)),
  }));
  const others = before.filter(({ team_group_id: id }) => id !== null && id !== undefined && !(String(id) in groups));
  return [{ team_group_id: null, role_ids: everywhere }, ...chosen, ...others];
}
