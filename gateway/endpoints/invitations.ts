import type { Context } from '../core/context.ts';
import { ageOn, now, secondsFromNow } from '../core/dates.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { type Invitation, invitations } from '../data/invitations.ts';
import { members } from '../data/members.ts';
import { users } from '../data/users.ts';

const PATH = 'auth/unlocked-member-invitations';

export const routes: RouteTable = {
  [`POST ${PATH}`]: anyone((context) => {
    const invitation = unlocked(context);
    const { id, first_name, last_name, birthdate } = context.record(members, invitation.member_id);
    const { token: _token, pin_code: _pin, ...told } = invitation;
    return { ...told, member: { id, first_name, last_name, age: ageOn(birthdate) } };
  }),

  /** Asks the club for a new invitation in place of an expired one. */
  [`PUT ${PATH}`]: anyone((context) => {
    const { id } = invitationOf(context);
    context.records(invitations).put(id, { sent_at: now(), expires_at: secondsFromNow(7 * 86_400) });
    return {};
  }),

  /** Says whether the address is new here. */
  [`PATCH ${PATH}/{id}`]: anyone((context) => {
    unlocked(context);
    const { email } = context.filled('email');
    if (!/^\S+@\S+\.\S+$/.test(String(email))) throw invalid({ email: 'This isn’t an e-mail address.' });
    return { new_account: !accountOf(context, email) };
  }),

  /** Ties the member to the account, which is opened when it is new. */
  [`PUT ${PATH}/{id}`]: anyone((context) => {
    const invitation = unlocked(context);
    if (invitation.consumed_at) throw new Refusal('Conflict');
    const known = accountOf(context, context.filled('email')['email']);
    // An account that stands keeps its name.
    const body = context.filled('email', 'password', ...(known ? [] : ['first_name', 'last_name']));
    const { email, password, first_name, last_name } = body as Record<string, string>;
    if (known && known.password !== password) throw invalid({ password: 'The password isn’t right.' });
    if (!known && password !== body['password_confirmation']) throw invalid({ password: 'The passwords differ.' });
    const account =
      known ??
      context.records(users).add({
        email,
        password,
        first_name,
        last_name,
        language_id: context.language,
        is_admin: false,
        has_mobile_app: true,
        member_ids: [],
        is_representative: body['type'] === 'representative',
      });
    account.member_ids = [...new Set([...account.member_ids, invitation.member_id])];
    context.records(members).put(invitation.member_id, { user_id: account.id });
    context.records(invitations).put(invitation.id, { consumed_at: now() });
    return {};
  }),
};

function invitationOf(context: Context): Invitation {
  const { token, pin_code } = context.filled('token', 'pin_code');
  const invitation = context
    .records(invitations)
    .all()
    .find((one) => one.token === token);
  if (!invitation) throw new Refusal('NotFound');
  if (invitation.pin_code !== pin_code) throw new Refusal('InvalidPin');
  return invitation;
}

function unlocked(context: Context): Invitation {
  const invitation = invitationOf(context);
  if (invitation.expires_at < now()) throw new Refusal('ExpiredInvitation');
  return invitation;
}

const accountOf = ({ records }: Context, email: unknown) =>
  records(users)
    .all()
    .find((account) => account.email.toLowerCase() === String(email).toLowerCase());
