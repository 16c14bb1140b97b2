import type { Context } from '../core/context.ts';
import { crud } from '../core/crud.ts';
import { now } from '../core/dates.ts';
import type { Filter } from '../core/list-query.ts';
import { hasRight } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { matches } from '../core/select.ts';
import { draftMails } from '../data/draft-mails.ts';
import { invite } from '../data/invitations.ts';
import { memberAccountTransactions } from '../data/member-accounts.ts';
import { memberTags } from '../data/member-tags.ts';
import { type Member, members } from '../data/members.ts';
import { newPayment, payments } from '../data/payments.ts';
import { teamMembers } from '../data/team-members.ts';
import { paymentGroups } from './payments-management.ts';

type Data = Record<string, unknown>;

interface Operation {
  /** The module in which the right to write is needed. */
  module: string;
  /** Without these nothing is done. */
  required?: string[];
  /** Says whether it has changed anything about the member. */
  change: (member: Member, data: Data, context: Context) => boolean;
}

const tagsOf = ({ member_tag_ids }: Member): number[] => (member_tag_ids as number[] | undefined) ?? [];

const put = ({ records }: Context, { id }: Member, changes: object): boolean => !!records(members).put(id, changes);

const OPERATIONS: Record<string, Operation> = {
  'send:invitations': {
    module: 'members',
    required: ['recipients'],
    change: (member, _data, context) => !member['has_access'] && !!invite(context, { member_id: member.id }),
  },
  'set:watch_health_checkup': {
    module: 'members',
    required: ['watch_health_checkup'],
    change: (member, data, context) => put(context, member, data),
  },
  update: { module: 'members', change: (member, data, context) => put(context, member, data) },
  'add:tags': {
    module: 'members',
    required: ['member_tag_ids'],
    change: (member, { member_tag_ids }, context) => {
      const all = [...new Set([...tagsOf(member), ...(member_tag_ids as number[])])];
      return all.length > tagsOf(member).length && put(context, member, { member_tag_ids: all });
    },
  },
  'remove:tags': {
    module: 'members',
    required: ['member_tag_ids'],
    change: (member, { member_tag_ids }, context) => {
      const kept = tagsOf(member).filter((id) => !(member_tag_ids as number[]).includes(id));
      return kept.length < tagsOf(member).length && put(context, member, { member_tag_ids: kept });
    },
  },
  'add:team': {
    module: 'team_members',
    required: ['team_id'],
    change: (member, { team_id }, context) => {
      const teamId = Number(team_id);
      if (member.team_ids.includes(teamId)) return false;
      context.records(teamMembers).add({
        team_id: teamId,
        member_id: member.id,
        is_player: true,
        is_organizer: false,
        position_id: null,
        trainer_role_id: null,
      });
      return put(context, member, { team_ids: [...member.team_ids, teamId] });
    },
  },
  'add:mailing_message': {
    module: 'mailing',
    required: ['mailing_message_id'],
    change: ({ id }, { mailing_message_id }, context) => {
      const { recipient_ids } = context.record(draftMails, mailing_message_id);
      if (recipient_ids.includes(id)) return false;
      return !!context.records(draftMails).put(Number(mailing_message_id), { recipient_ids: [...recipient_ids, id] });
    },
  },
  'add:payment_group': {
    module: 'payments',
    required: ['payment_group_id'],
    change: ({ id }, { payment_group_id, skip_existing }, context) => {
      const group = context.record(paymentGroups, payment_group_id);
      const all = context.records(payments);
      const isIn = all.all().some((one) => one.member_id === id && one.payment_group_id === group.id);
      if (isIn && skip_existing) return false;
      const known = { id: 0, member_id: id, name: String(group['name']), amount: Number(group['amount']) };
      const { id: _id, ...payment } = newPayment(context.club.id, known);
      const added = all.add({ ...payment, payment_group_id: group.id });
      context.live.send(`club.${context.club.id}.member.${id}`, 'new.payment', { id: added.id });
      return true;
    },
  },
  'create:member-account-transactions': {
    module: 'member_accounts',
    required: ['name', 'type', 'amount', 'member_account_id'],
    change: ({ id }, data, context) => {
      const { name, type, amount, member_account_id, internal_note } = data;
      const booked = context.records(memberAccountTransactions).add({
        name: String(name),
        type: type === 0 ? 0 : 1,
        amount: Number(amount),
        member_account_id: Number(member_account_id),
        internal_note,
        member_id: id,
        created_at: now(),
        cancelled_at: null,
        payment_transaction_id: null,
        event_id: null,
      });
      return !!booked;
    },
  },
  delete: {
    module: 'members',
    // Nobody may lock themselves out.
    change: (member, _data, context) =>
      member.id !== context.member.id && put(context, member, { deleted_at: now(), has_access: false }),
  },
};

/** What the staff do to many members at once. The answer names those who have really been changed. */
export const routes: RouteTable = {
  'POST management/bulk/members': (context) => {
    const { operation: name, filters, data } = context.filled('operation', 'filters');
    const operation = OPERATIONS[String(name)];
    if (!operation) throw new Refusal('BadRequest', { message: `There is no operation "${String(name)}".` });
    if (!hasRight(context, operation.module, 'write')) throw new Refusal('Unauthorized');
    const given = (data ?? {}) as Data;
    const missing = (operation.required ?? []).filter((key) => [undefined, null, ''].includes(given[key] as null));
    if (missing.length) throw invalid(Object.fromEntries(missing.map((key) => [`data.${key}`, 'This is needed.'])));
    const changed = context
      .records(members)
      .all()
      .filter((member) => !member.deleted_at && (filters as Filter[]).every((filter) => matches(member, filter)))
      .filter((member) => operation.change(member, given, context));
    return { ids: changed.map(({ id }) => id) };
  },

  ...crud('management/member-tags', { collection: memberTags, module: 'members', required: ['name'] }),
  ...crud('management/mailing-messages', {
    collection: draftMails,
    module: 'mailing',
    required: ['name'],
    relations: { member_ids: ({ recipient_ids }) => recipient_ids },
  }),
};
