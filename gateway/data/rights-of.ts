import type { Member } from './members.ts';
import type { Level, Rights } from './rights.ts';
import type { User } from './users.ts';

const MEMBER_MODULES: Record<string, Level> = {
  banners: 'access',
  club: 'read',
  consents: 'read',
  documents: 'read',
  events: 'read',
  mailing: 'read',
  member_accounts: 'read',
  members: 'indirect',
  payments: 'read',
  places: 'read',
  seasons: 'read',
  secretariat_requests: 'write',
  team_members: 'read',
  teams: 'read',
};

const EVERY_MODULE =
  'banners club consents documents events floorball_is logs mailing member_accounts members payments permissions places seasons secretariat_requests settings signups team_members teams transactions';

/** What the club lets an account do. A test sets other rights as `rights` of the user, or of one of their members. */
export function rightsOf(user: User, member?: Member): Rights {
  const modules = user.is_admin
    ? Object.fromEntries(EVERY_MODULE.split(' ').map((module) => [module, 'write' as const]))
    : MEMBER_MODULES;
  return {
    modules,
    basic: { 'access-management': user.is_admin, 'manage-teams': user.is_admin },
    ...user.rights,
    ...member?.rights,
  };
}
