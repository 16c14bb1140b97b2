import { created } from '../core/answer.ts';
import { now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { type Consent, consentStatements, consents } from '../data/consents.ts';

const view: View<Consent> = {
  relations: {
    version: ({ id, content }) => ({ id, consent_id: id, content }),
    my_statement: ({ id }, { records, activeMember }) =>
      records(consentStatements)
        .all()
        .findLast(({ consent_id, member_id }) => consent_id === id && member_id === activeMember?.id),
    my_statement_acceptable: () => true,
  },
};

export const routes: RouteTable = {
  /** The registration form shows them to people without an account. */
  'GET consents': anyone((context) => listed(context, context.records(consents).all(), view)),
  'GET consents/{id}': anyone((context) => shown(context, context.record(consents, context.params.id), view)),

  'POST consent-statements': ({ filled, records, member, user }) => {
    const { consent_id, granted } = filled('consent_id', 'granted');
    user.unconfirmed_consents_count = Math.max(0, user.unconfirmed_consents_count - 1);
    const statement = {
      consent_id: Number(consent_id),
      member_id: member.id,
      state: granted ? 1 : 2,
      confirmed_at: now(),
    };
    return created(records(consentStatements).add(statement));
  },
};
