import { ageOn, dayFromToday } from '../core/dates.ts';
import type { Context } from '../core/context.ts';
import { type Member, members } from '../data/members.ts';
import { representatives } from '../data/representatives.ts';
import { teams } from '../data/teams.ts';
import type { DataView } from './data-view.ts';

interface MemberRow {
  id: number;
  deleted_at: string | null;
  [column: string]: unknown;
}

function toRow(member: Member, { records }: Context): MemberRow {
  const own = member.team_ids.map((id) => records(teams).get(id)).filter((team) => !!team);
  const checkupTo = String(member['health_checkup_to']);
  return {
    ...member,
    full_name: `${member.first_name} ${member.last_name}`,
    age: ageOn(member.birthdate),
    teams: own.map(({ name }) => name),
    team_id: member.team_ids,
    team_group_id: own.map(({ team_group_id }) => team_group_id),
    colors: { health_checkup_to: checkupTo < dayFromToday(0) ? 'danger' : 'success' },
  };
}

export const managementMembers: DataView<MemberRow> = {
  name: 'management_members',
  columns: [
    { key: 'full_name', label: 'Name', type: 'String' },
    { key: 'age', label: 'Age', type: 'Int' },
    { key: 'birthdate', label: 'Date of birth', type: 'Date' },
    { key: 'gender', label: 'Gender', type: 'Enum<String,gender>' },
    { key: 'teams', label: 'Teams', type: 'String[]', sortable: false },
    { key: 'contact_email', label: 'E-mail', type: 'Email', group: 'Contact' },
    { key: 'phone_number', label: 'Phone', type: 'PhoneNumber', group: 'Contact' },
    { key: 'address', label: 'Address', type: 'FullAddress', group: 'Contact', sortable: false },
    { key: 'club_registration_at', label: 'With us since', type: 'Date', group: 'Club' },
    { key: 'last_login_at', label: 'Last seen', type: 'DateTime', group: 'Club' },
    { key: 'health_checkup_to', label: 'Medical check-up until', type: 'Date', group: 'Club' },
    {
      key: 'external_id',
      label: 'Federation number',
      type: 'String',
      group: 'Club',
      error: {
        id: 'federation',
        type: 'source',
        severity: 2,
        title: 'Not up to date',
        text: 'The federation doesn’t answer.',
      },
    },
    { key: 'internal_note', label: 'Note', type: 'String', group: 'Club', sortable: false },
    { key: 'deleted_at', label: 'Deactivated', type: 'DateTime', group: 'Club' },
  ],
  defaults: { properties: ['full_name', 'age', 'teams', 'contact_email', 'phone_number'], sorts: ['full_name'] },
  rows: (context) =>
    context
      .records(members)
      .all()
      .map((member) => toRow(member, context)),
  search: ['full_name', 'contact_email'],
  permissions: ({ id }, { member }) => ({
    read: true,
    write: id === member.id ? 'You can’t manage yourself.' : true,
    'read:83': true,
  }),
  extra: {
    has_access: (row) => row['has_access'],
    invitations_count: ({ id }) => id % 3,
    image_id: (row) => row['image_id'],
  },
};

export const managementRepresentatives: DataView<MemberRow> = {
  name: 'management_member_representatives',
  columns: [
    { key: 'full_name', label: 'Name', type: 'String' },
    { key: 'members_count', label: 'Members', type: 'Int' },
    { key: 'contact_email', label: 'E-mail', type: 'Email' },
    { key: 'phone_number', label: 'Phone', type: 'PhoneNumber' },
    { key: 'last_login_at', label: 'Last seen', type: 'DateTime' },
    { key: 'has_main_member', label: 'Is a member too', type: 'Bool' },
  ],
  defaults: { properties: ['full_name', 'members_count', 'contact_email', 'phone_number'], sorts: ['full_name'] },
  rows: ({ records }) =>
    records(representatives)
      .all()
      .map((one) => ({
        ...one,
        deleted_at: null,
        full_name: `${one.first_name} ${one.last_name}`,
        members_count: one.member_ids.length,
        has_main_member: false,
      })),
  search: ['full_name', 'contact_email'],
  permissions: () => ({ read: true, write: true, 'read:83': true }),
  extra: {
    active_member_invitation: () => null,
    user_id: (row) => row['user_id'],
    has_main_member: () => false,
  },
};
