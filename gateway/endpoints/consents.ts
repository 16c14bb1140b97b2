import { created } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now, secondsFromNow } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import { type RouteTable, anyone, user } from '../core/routes.ts';
import {
  type Consent,
  type ConsentStatement,
  STATES,
  consentStatements,
  consentVersions,
  consents,
  currentStatement,
  isUnconfirmed,
} from '../data/consents.ts';

/** Seconds between two e-mails with the same link. */
const MAIL_PAUSE = 60;

const withoutSecrets = () => ({ token: undefined, mailed_at: undefined });

const consentView: View<Consent> = {
  relations: {
    // A test may give a consent another text: its own one counts.
    version: ({ id, active_version_id, content }, { records }) => ({
      ...records(consentVersions).get(active_version_id),
      consent_id: id,
      content,
    }),
    my_statement: ({ id }, context) => {
      const statement = currentStatement(context, id, context.activeMember?.id);
      return statement ? { ...statement, ...withoutSecrets() } : null;
    },
    my_statement_acceptable: ({ my_statement_acceptable }) => my_statement_acceptable,
  },
  filters: {
    my_unconfirmed: (consent, value, context) => isUnconfirmed(context, consent, context.member.id) === !!value,
  },
};

const statementView: View<ConsentStatement> = {
  always: withoutSecrets,
  relations: {
    consent: ({ consent_id }, { records }) => records(consents).get(consent_id) ?? null,
    version: ({ version_id }, { records }) => records(consentVersions).get(version_id) ?? null,
  },
};

const own = ({ records, member }: Context): ConsentStatement[] =>
  records(consentStatements)
    .all()
    .filter(({ member_id }) => member_id === member.id);

function ownOne(context: Context): ConsentStatement {
  const statement = own(context).find(({ id }) => String(id) === context.params.id);
  if (!statement) throw new Refusal('NotFound');
  return statement;
}

function answer(context: Context): ConsentStatement {
  const { records, record, member, filled } = context;
  const { consent_id, granted } = filled('consent_id', 'granted');
  const consent = record(consents, consent_id);
  if (!consent.my_statement_acceptable) {
    throw new Refusal('ConditionsNotMet', { message: 'A representative has to answer this.' });
  }
  if (!granted && consent.is_required) throw invalid({ granted: 'Nobody can be a member without it.' });
  const open = currentStatement(context, consent.id, member.id);
  if (open?.state === STATES.pending) records(consentStatements).remove(open.id);
  const isPending = !!granted && consent.mail_verification;
  return records(consentStatements).add({
    consent_id: consent.id,
    version_id: consent.active_version_id,
    member_id: member.id,
    state: isPending ? STATES.pending : granted ? STATES.granted : STATES.declined,
    created_at: now(),
    confirmed_at: isPending ? null : now(),
    withdrawn_at: null,
    expiration_at: null,
    token: crypto.randomUUID(),
  });
}

export const routes: RouteTable = {
  /** The registration form shows them to people without an account. */
  'GET consents': anyone((context) => listed(context, context.records(consents).all(), consentView)),
  'GET consents/{id}': anyone((context) => shown(context, context.record(consents, context.params.id), consentView)),
  'GET consents/{id}/versions/{version}': ({ record, params }) => record(consentVersions, params.version),

  'GET consent-statements': (context) => listed(context, own(context), statementView),
  'GET consent-statements/{id}': (context) => shown(context, ownOne(context), statementView),
  'POST consent-statements': (context) => created(shown(context, answer(context), statementView)),

  /** Sends the e-mail with the link once more. */
  'POST consent-statements/{id}': (context) => {
    const statement = ownOne(context);
    if (!context.body['send_mail']) throw new Refusal('BadRequest');
    if (String(statement['mailed_at'] ?? '') > secondsFromNow(-MAIL_PAUSE)) {
      throw new Refusal('Locked', { message: 'We have just sent it. Please wait a minute before you try again.' });
    }
    const mailed = context.records(consentStatements).put(statement.id, { mailed_at: now() });
    return shown(context, mailed, statementView);
  },

  'GET consent-statements/token/{token}': user((context) => {
    const statement = context
      .records(consentStatements)
      .all()
      .find(({ token }) => token === context.params.token);
    if (!statement) throw new Refusal('NotFound');
    return shown(context, statement, statementView);
  }),
  'PATCH consent-statements/{id}': user((context) => {
    const { token, granted } = context.filled('token', 'granted');
    const statement = context.record(consentStatements, context.params.id);
    if (!granted || statement.token !== token) throw new Refusal('ConditionsNotMet');
    const changes = { state: STATES.granted, confirmed_at: now() };
    return shown(context, context.records(consentStatements).put(statement.id, changes), statementView);
  }),
};
