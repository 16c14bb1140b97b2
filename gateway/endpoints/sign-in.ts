import { Answer, noContent } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { secondsFromNow } from '../core/dates.ts';
import { environmentOf } from '../core/gateway.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import { type RouteTable, anyone, user } from '../core/routes.ts';
import { paged, sorted } from '../core/select.ts';
import { sessions } from '../core/sessions.ts';
import { qrCodeImage } from '../data/drawings/qr-code.ts';
import { type User, users } from '../data/users.ts';

/** A sign-in that waits for its one-time code. */
interface HalfSignIn {
  id: string;
  user_id: number;
  member_id: number | null;
}
const halfSignIns = collection<HalfSignIn>('half-sign-ins');

export const routes: RouteTable = {
  'POST auth/sessions': anyone((context) => {
    const { email, password, member_id } = context.filled('email', 'password');
    if (environmentOf(context.host, context.club) !== context.club.environment) throw new Refusal('InvalidCredentials');
    const account = accountOf(context, email);
    if (!account || account.password !== password) throw new Refusal('InvalidCredentials');
    const memberId = typeof member_id === 'number' ? member_id : null;
    if (!account.one_time_code) return signIn(context, account, memberId);
    const half = context
      .records(halfSignIns)
      .add({ id: crypto.randomUUID(), user_id: account.id, member_id: memberId });
    return new Answer(202, {
      authentication_code: half.id,
      expires_at: secondsFromNow(300),
      provisioning_qr_code: account.has_new_code_app ? qrCodeImage(codeAppAddress(context, account), 240) : null,
    });
  }),

  'POST auth/otp': anyone((context) => {
    const { authentication_code, otp } = context.filled('authentication_code', 'otp');
    const half = context.record(halfSignIns, authentication_code);
    const account = context.record(users, half.user_id);
    if (account.one_time_code !== otp) throw invalid({ otp: "This code isn't right." });
    context.records(halfSignIns).remove(half.id);
    return signIn(context, account, half.member_id);
  }),

  'GET auth/sessions': user(({ records, list, user: { id } }) => {
    const own = records(sessions)
      .all()
      .filter(({ user_id, deleted_at }) => user_id === id && !deleted_at);
    return paged(sorted(own, ['-created_at']), list);
  }),

  'DELETE auth/sessions/{id}': user(({ record, records, params, user: { id } }) => {
    if (record(sessions, params.id).user_id !== id) throw new Refusal('NotFound');
    records(sessions).put(params.id, { deleted_at: secondsFromNow(0) });
    return noContent();
  }),

  'POST auth/tokens': user((context) => {
    const { desk, club, holder, session, body } = context;
    if (!holder || holder.claims.kind !== 'refresh') throw new Refusal('WrongGuard');
    const memberIds = context.membersOf(context.user).map(({ id }) => id);
    const memberId = Number(body['member_id'] ?? memberIds[0]);
    if (!memberIds.includes(memberId)) throw new Refusal('NoActiveMember');
    session.member_id = memberId;
    return desk.renew(club, holder.claims, session, memberId);
  }),

  'GET auth/tokens/session': user(({ session }) => session),
  'DELETE auth/tokens': user(noContent),

  'POST auth/password': anyone(({ filled }) => {
    filled('email');
    return {};
  }),

  'PUT auth/password': anyone((context) => {
    const { email, new_password } = context.filled('token', 'email', 'new_password');
    const account = accountOf(context, email);
    if (!account) throw invalid({ email: 'We know nobody with this address.' });
    account.password = String(new_password);
    return {};
  }),

  'PATCH auth/password': user(({ user: account, filled }) => {
    const { password, new_password } = filled('password', 'new_password');
    if (account.password !== password) throw invalid({ password: "This isn't your current password." });
    account.password = String(new_password);
    return {};
  }),
};

/** What an authenticator app reads from the picture. */
const codeAppAddress = ({ club }: Context, { email, id }: User): string =>
  `otpauth://totp/${encodeURIComponent(`${club.name}:${email}`)}?secret=JBSWY3DPEHPK3P${id}`;

const accountOf = ({ records }: Context, email: unknown): User | undefined =>
  records(users)
    .all()
    .find((one) => one.email.toLowerCase() === String(email).trim().toLowerCase());

/** Who acts for several members chooses one first, and gets the access token for it then. */
function signIn(context: Context, account: User, wanted: number | null): unknown {
  const { desk, club, headers } = context;
  const memberIds = context.membersOf(account).map(({ id }) => id);
  const memberId = memberIds.length === 1 ? memberIds[0] : wanted;
  if (memberId && !memberIds.includes(memberId)) throw new Refusal('NoActiveMember');
  const agent = headers['user-agent'] ?? '';
  const session = desk.open(club, account.id, memberId, { ip: '127.0.0.1', agent });
  return {
    refresh_token: { token: desk.issue('refresh', club, session), session },
    ...(memberId && { access_token: { token: desk.issue('access', club, session, memberId), session } }),
  };
}
