import { type Answer, created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { crud } from '../core/crud.ts';
import { ageOn, dayFromToday, now, timeOnDay } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { hasRight, needs } from '../core/permissions.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { invitations } from '../data/invitations.ts';
import { healthCheckups, insuranceCompanies, memberFiles } from '../data/member-papers.ts';
import { memberTags } from '../data/member-tags.ts';
import { type Member, members } from '../data/members.ts';
import { isUnpaid, payments, remaining } from '../data/payments.ts';
import { type Representative, representatives } from '../data/representatives.ts';
import { positions, teamMembers } from '../data/team-members.ts';
import { teams } from '../data/teams.ts';

/** Days around today in which a birthday is announced to the team. */
const BIRTHDAY_WINDOW = { from: -2, to: 14 };

const isOwn = ({ user }: Context, memberId: number): boolean => user.member_ids.includes(memberId);

/** The member's own account and the club's staff see everything. */
export const mayRead = (context: Context, memberId: number): boolean =>
  isOwn(context, memberId) || hasRight(context, 'members', 'read');

const mayWrite = (context: Context, memberId: number): boolean =>
  isOwn(context, memberId) || hasRight(context, 'members', 'write');

/** What is nobody else's business. */
function hiddenFrom(context: Context, member: Member): object {
  if (mayRead(context, member.id)) return {};
  const { is_email_private, is_phone_private, contact_email, phone_number } = member;
  return {
    contact_email: is_email_private ? null : contact_email,
    phone_number: is_phone_private ? null : phone_number,
    address: null,
    contact_address: null,
    birthnumber: null,
    medical_records: null,
    internal_note: null,
    personal_data_check: undefined,
    last_login_at: undefined,
    rights: undefined,
  };
}

const representativeView: View<Representative> = {
  search: ['full_name', 'contact_email'],
  always: ({ first_name, last_name, member_ids }) => ({
    full_name: `${last_name} ${first_name}`,
    members_count: member_ids.length,
    member_ids: undefined,
  }),
  relations: { active_member_invitation: () => null },
  permissions: () => ({ read: true, write: true }),
};

const representativesOf = (context: Context, memberId: number): object[] =>
  context
    .records(representatives)
    .all()
    .filter(({ member_ids }) => member_ids.includes(memberId))
    .map((one) => ({ ...one, ...representativeView.always?.(one, context) }));

const teamsOf = ({ records }: Context, { team_ids }: Member) =>
  team_ids.map((id) => records(teams).get(id)).filter((team) => team !== undefined);

/** Whether one of the acting member's teams, as staff, is also theirs. */
const isOrganizedByMe = ({ records, activeMember }: Context, { team_ids }: Member): boolean =>
  records(teamMembers)
    .all()
    .some(
      ({ member_id, is_organizer, team_id }) =>
        member_id === activeMember?.id && is_organizer && team_ids.includes(team_id),
    );

const paidAndUnpaid = ({ records }: Context, memberId: number, isPaid: boolean) =>
  records(payments)
    .all()
    .filter((payment) => payment.member_id === memberId && (isPaid ? !!payment.paid_at : isUnpaid(payment)));

function hasBirthdaySoon({ birthdate }: Member): boolean {
  const days = Array.from({ length: BIRTHDAY_WINDOW.to - BIRTHDAY_WINDOW.from + 1 }, (_, index) =>
    dayFromToday(BIRTHDAY_WINDOW.from + index).slice(5),
  );
  return days.includes(birthdate.slice(5));
}

/** The age at the birthday nearest to today. */
const ageAtBirthday = (birthdate: string): number =>
  ageOn(birthdate, new Date(`${dayFromToday(BIRTHDAY_WINDOW.to)} 12:00:00`));

export const memberView: View<Member> = {
  search: ['first_name', 'last_name'],
  always: (member, context) => ({
    age: ageOn(member.birthdate),
    team_ids: undefined,
    ...hiddenFrom(context, member),
  }),
  relations: {
    my_organizable: (member, context) => isOrganizedByMe(context, member),
    default_teams: (member, context) =>
      teamsOf(context, member)
        .slice(0, 1)
        .map(({ id, name }) => ({ id, name })),
    covid_infectivity: () => null,
    roles: ({ is_admin }) => (is_admin ? [{ team_group_id: null, role_ids: [1] }] : []),
    representatives: ({ id }, context) => representativesOf(context, id),
    // Of all currencies the club's own: a sum has one.
    payments_unpaid_amount_sum: ({ id }, context) =>
      paidAndUnpaid(context, id, false)
        .filter(({ currency_id }) => currency_id === context.club.currency_id)
        .reduce((sum, payment) => sum + remaining(payment), 0),
    payments_paid_count: ({ id }, context) => paidAndUnpaid(context, id, true).length,
    federation_members_count: () => 0,
    referral_code: ({ id }) => `R${id}`,
    referral_url: ({ id }, { club }) => `http://${club.domain_name}/registration?referral=R${id}`,
    member_tags: ({ member_tag_ids }, { records }) =>
      records(memberTags)
        .all()
        .filter(({ id }) => (member_tag_ids as number[] | undefined)?.includes(id)),
    insurance_company: ({ insurance_company_id }, { records }) =>
      records(insuranceCompanies).get(insurance_company_id) ?? null,
    can_generate_membership_confirmation: ({ deleted_at }) => !deleted_at,
    last_health_checkup: ({ id }, { records }) =>
      records(healthCheckups)
        .all()
        .findLast(({ member_id }) => member_id === id) ?? null,
    upcoming_team_birthday: ({ birthdate }) => ({ date: birthdate, age: ageAtBirthday(birthdate) }),
    invitations_count: ({ id }, { records }) =>
      records(invitations)
        .all()
        .filter(({ member_id }) => member_id === id).length,
    team_group_ids: (member, context) => [...new Set(teamsOf(context, member).map((team) => team.team_group_id))],
    teams: ({ team_ids }) => team_ids,
  },
  filters: {
    upcoming_team_birthdays: (member, teamId) => member.team_ids.includes(Number(teamId)) && hasBirthdaySoon(member),
  },
  permissions: ({ id }, context) => ({
    read: mayRead(context, id) || undefined,
    write: mayWrite(context, id) || undefined,
    // Their payments.
    'write:34': hasRight(context, 'payments', 'write') || undefined,
  }),
};

const memberById = ({ record, params }: Context): Member => record(members, params.id);

function change(context: Context) {
  const { id } = memberById(context);
  const { body, club } = context;
  const isStaff = hasRight(context, 'members', 'write');
  const mayChangeImage = (club['configuration'] as { allow_member_change_image?: boolean }).allow_member_change_image;
  if (!isStaff && (!isOwn(context, id) || ('image_id' in body && !mayChangeImage))) throw new Refusal('Unauthorized');
  return shown(context, context.records(members).put(id, body), memberView);
}

const papersOf = <T extends { member_id: number }>(context: Context, papers: T[]): T[] =>
  papers.filter(({ member_id }) => mayRead(context, member_id));

/** As long as the club lets a check-up count. */
const yearAfter = (day: string): string => `${Number(day.slice(0, 4)) + 1}${day.slice(4).replace('02-29', '02-28')}`;

/** A check-up that the staff have uploaded counts at once, and ends what the member has asked for. */
function acceptCheckup(context: Context): Answer {
  const { member_id, file_id, validity, note } = context.filled('member_id', 'file_id', 'validity');
  const { from } = validity as { from: string };
  const to = yearAfter(from);
  const member = context.record(members, member_id);
  context.records(members).put(member.id, { health_checkup_to: to, has_health_checkup_pending: false });
  return created(
    context.records(healthCheckups).add({
      member_id: member.id,
      file_id: Number(file_id),
      filename: `check-up-${member.id}.pdf`,
      validity: { from, to },
      note: (note as string | null) ?? null,
      created_at: now(),
    }),
  );
}

/** Members as they see each other, and what the club keeps about them. */
export const routes: RouteTable = {
  'GET members': (context) => listed(context, context.records(members).all(), memberView),
  'GET members/{id}': (context) => shown(context, memberById(context), memberView),
  'PUT members/{id}': change,
  'PATCH members/{id}': change,
  'POST members/{id}/data-checks': (context) => {
    const { id } = memberById(context);
    if (!mayWrite(context, id)) throw new Refusal('Unauthorized');
    return shown(context, passDataCheck(context, id), memberView);
  },
  'GET members/{id}/representatives': (context) => ({ data: representativesOf(context, memberById(context).id) }),
  'DELETE members/{id}/representatives/{representative}': (context) => {
    const { id } = memberById(context);
    if (!mayWrite(context, id)) throw new Refusal('Unauthorized');
    const one = context.record(representatives, context.params.representative);
    context.records(representatives).put(one.id, { member_ids: one.member_ids.filter((other) => other !== id) });
    return noContent();
  },

  'GET health-checkups': (context) => listed(context, papersOf(context, context.records(healthCheckups).all())),
  'POST health-checkups': (context) => {
    if (!mayWrite(context, Number(context.body['member_id']))) throw new Refusal('Unauthorized');
    return acceptCheckup(context);
  },
  'GET member-files': (context) => listed(context, papersOf(context, context.records(memberFiles).all())),
  'GET insurance-companies': (context) => listed(context, context.records(insuranceCompanies).all()),

  ...crud('management/members', { ...memberView, collection: members, module: 'members', required: ['last_name'] }),
  ...crud('management/positions', { collection: positions, module: 'team_members', required: ['name'] }),
  ...crud('management/health-checkups', { collection: healthCheckups, module: 'members' }),
  'POST management/health-checkups': needs('members', 'write', acceptCheckup),
  ...crud('management/member-files', { collection: memberFiles, module: 'members' }),
  ...crud('management/member-representatives', {
    ...representativeView,
    collection: representatives,
    module: 'members',
  }),
  'GET management/members/{id}/representatives': needs('members', 'read', (context) => ({
    data: representativesOf(context, memberById(context).id),
  })),
};

/** For a year. */
export const passDataCheck = ({ records }: Context, memberId: number): Member =>
  records(members).put(memberId, {
    personal_data_check: {
      is_required: false,
      last_check_at: now(),
      valid_until: timeOnDay(365, '23:59'),
      last_check_status: 'ok',
      next_check_manual: false,
    },
  });
