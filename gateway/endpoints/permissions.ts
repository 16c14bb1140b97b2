import { collection } from '../core/collection.ts';
import { crud } from '../core/crud.ts';
import { listed } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import type { RouteTable } from '../core/routes.ts';

const POLICIES = [
  'create',
  'bulk-sort',
  'manage-roles',
  'copy-to-new-season',
  'write-global',
  'read-global',
  'write-base',
  'read-base',
  'use',
  'can-have-public-screen-description-base',
  'request:109',
];

const OPEN_TO_ALL = ['read-base', 'use'];

interface Role {
  id: number;
  name: string;
  permissions: { module: string; level: string; scope: number }[];
  [field: string]: unknown;
}

const roles = collection<Role>('roles', () => {
  const permissions = (modules: string, level: string) =>
    modules.split(' ').map((module) => ({ module, level, scope: 0 }));
  return [
    {
      id: 1,
      name: 'Coach',
      description: 'Looks after a team',
      permissions: permissions('teams events team_members', 'write'),
      scope: 1,
      members_count: 14,
    },
    {
      id: 2,
      name: 'Treasurer',
      description: 'Looks after the money',
      permissions: permissions('payments transactions member_accounts', 'write'),
      scope: 0,
      members_count: 2,
    },
  ];
});

export const routes: RouteTable = {
  'GET auth/permission-policies/{type}': ({ user }) => ({
    basic: Object.fromEntries(POLICIES.map((policy) => [policy, user.is_admin || OPEN_TO_ALL.includes(policy)])),
  }),
  ...crud('management/roles', { collection: roles, module: 'permissions', required: ['name'] }),
  'GET management/roles/{id}/permissions': needs('permissions', 'read', (context) => {
    const { permissions } = context.record(roles, context.params.id);
    return listed(
      context,
      permissions.map((permission, id) => ({ id, ...permission })),
    );
  }),
};
