import { membersRoles, rolesOf } from './members-roles';

const BEFORE = [
  { team_group_id: null, role_ids: [1] },
  { team_group_id: 5, role_ids: [2] },
  { team_group_id: 6, role_ids: [3] },
];

it('finds the roles of a group and of the whole club', () => {
  expect([null, 5, 7].map((group) => rolesOf(BEFORE, group))).toEqual([[1], [2], []]);
});

it("doesn't repeat in a group what holds everywhere, and leaves groups alone that were not shown", () => {
  expect(membersRoles([1, 4], { 5: [1, 2, 4], 8: null }, BEFORE)).toEqual([
    { team_group_id: null, role_ids: [1, 4] },
    { team_group_id: '5', role_ids: [2] },
    { team_group_id: '8', role_ids: [] },
    { team_group_id: 6, role_ids: [3] },
  ]);
});
