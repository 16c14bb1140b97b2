import type { Identified } from '../core/collection.ts';
import { ageOn, dayFromToday, now } from '../core/dates.ts';
import type { Context } from '../core/context.ts';
import { type Permissions, hasRight } from '../core/permissions.ts';
import { invitations } from '../data/invitations.ts';
import { type Member, members } from '../data/members.ts';
import { isUnpaid, payments } from '../data/payments.ts';
import { representatives } from '../data/representatives.ts';
import { type TeamMember, teamMembers } from '../data/team-members.ts';
import { teams } from '../data/teams.ts';
import type { DataView } from './data-view.ts';

interface MemberRow {
  id: number;
  deleted_at: string | null;
  [column: string]: unknown;
}

/** A row holds what columns show and what filters ask. */
function toRow(member: Member, { records }: Context): MemberRow {
  const own = member.team_ids.map((id) => records(teams).get(id)).filter((team) => !!team);
  const checkupTo = member['health_checkup_to'] as string | null;
  const isCheckupValid = !!checkupTo && checkupTo >= dayFromToday(0);
  return {
    ...member,
    full_name: `${member.last_name} ${member.first_name}`,
    age: ageOn(member.birthdate),
    teams: own.map(({ name }) => name),
    team_id: member.team_ids,
    team_group_id: own.map(({ team_group_id }) => team_group_id),
    member_tag_id: member['member_tag_ids'],
    address_register_id: (member['address'] as { register_id: unknown } | null)?.register_id,
    personal_data_last_check_at: member.personal_data_check['last_check_at'],
    health_checkup_valid: isCheckupValid,
    health_checkup_missing: !checkupTo,
    had_logged_app: !!member['app_login_at'],
    had_logged_app_directly: !!member['app_login_at'] && !!member['has_access'],
    trainer_role_id: placesOf(member, records).map(({ trainer_role_id }) => trainer_role_id),
    colors: checkupTo ? { health_checkup_to: isCheckupValid ? 'success' : 'danger' } : {},
  };
}

/** Who looks after members looks after those who act for them as well. */
const ofStaff = (context: Context): Permissions => ({
  read: true,
  write: hasRight(context, 'members', 'write') || undefined,
  'read:83': hasRight(context, 'logs', 'read') || undefined,
});

const placesOf = ({ id }: Identified, records: Context['records']) =>
  records(teamMembers)
    .all()
    .filter(({ member_id }) => member_id === id);

const seasonOf = ({ team_id }: TeamMember, records: Context['records']) => records(teams).get(team_id)?.season_id;

interface PaymentsFilter {
  ids?: number[];
  exclude?: boolean;
  state?: number;
  after_maturity?: boolean;
}

/** Whether a payment of the wanted state is there, in one of the groups when some are named. */
function hasPayment(
  { id }: Identified,
  { ids, exclude, state, after_maturity }: PaymentsFilter,
  records: Context['records'],
) {
  const isFound = records(payments)
    .all()
    .filter(({ member_id }) => member_id === id)
    .filter(({ payment_group_id }) => !ids || ids.includes(Number(payment_group_id)))
    .filter(({ paid_at, cancelled_at }) => state === undefined || state === (cancelled_at ? 2 : Number(!!paid_at)))
    .some(
      (payment) =>
        after_maturity === undefined ||
        after_maturity === (isUnpaid(payment) && String(payment.maturity_at) < dayFromToday(0)),
    );
  return isFound !== !!exclude;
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
  filters: {
    teams: ({ team_id }, value) => (value as { ids: number[] }).ids.some((id) => (team_id as number[]).includes(id)),
    team_members: (row, value, { records }) => {
      const { season_id, type } = value as { season_id: number; type: number };
      return placesOf(row, records).some((place) => seasonOf(place, records) === season_id) === (type === 0);
    },
    position: (row, value, { records }) => {
      const { position_id, season_id, type } = value as { position_id?: number[]; season_id?: number[]; type: number };
      const isThere = placesOf(row, records).some(
        (place) =>
          (!position_id || position_id.includes(Number(place.position_id))) &&
          (!season_id || season_id.includes(Number(seasonOf(place, records)))),
      );
      return isThere === (type === 0);
    },
    payment_groups: (row, value, { records }) => hasPayment(row, value as PaymentsFilter, records),
  },
  permissions: ({ id }, context) => ({
    ...ofStaff(context),
    ...(id === context.member.id && { write: 'You can’t manage yourself.' }),
  }),
  extra: {
    has_access: (row) => row['has_access'],
    invitations_count: ({ id }, { records }) =>
      records(invitations)
        .all()
        .filter(({ member_id }) => member_id === id).length,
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
    { key: 'internal_note', label: 'Note', type: 'String', sortable: false },
  ],
  defaults: { properties: ['full_name', 'members_count', 'contact_email', 'phone_number'], sorts: ['full_name'] },
  rows: ({ records }) =>
    records(representatives)
      .all()
      .map((one) => ({
        ...one,
        deleted_at: null,
        full_name: `${one.last_name} ${one.first_name}`,
        members_count: one.member_ids.length,
        has_main_member: !!one['has_main_member'],
      })),
  search: ['full_name', 'contact_email'],
  permissions: (_, context) => ofStaff(context),
  extra: {
    active_member_invitation: ({ id }, { records }) => {
      const invitation = records(invitations)
        .all()
        .findLast(({ member_representative_id }) => member_representative_id === id);
      if (!invitation || invitation.expires_at < now()) return null;
      const { email, sent_at, expires_at } = invitation;
      return { id: invitation.id, email, sent_at, created_at: sent_at, expires_at };
    },
    user_id: (row) => row['user_id'],
    has_main_member: (row) => row['has_main_member'],
  },
};
