import { created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { listed } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { type Invitation, invitations, invite } from '../data/invitations.ts';
import { members } from '../data/members.ts';
import { representatives } from '../data/representatives.ts';

/** What the staff may know of an invitation: its code opens an account. */
const shownInvitation = ({ token: _token, pin_code: _pin, ...told }: Invitation) => ({
  ...told,
  created_at: told.sent_at,
  member_id: told.member_id || null,
});

function sendInvitation(context: Context, invited: Partial<Invitation>) {
  const { email } = context.filled('email');
  if (!/^\S+@\S+\.\S+$/.test(String(email))) throw invalid({ email: 'This isn’t an e-mail address.' });
  return created(shownInvitation(invite(context, { ...invited, email: String(email) })));
}

const inviteMember = needs('members', 'write', (context) =>
  sendInvitation(context, { member_id: context.record(members, context.params.id).id }),
);

/** What the staff do with one member, or with somebody who acts for members. */
export const routes: RouteTable = {
  'DELETE management/members/{id}': needs('members', 'write', (context) => {
    const { id } = context.record(members, context.params.id);
    if (id === context.member.id) throw new Refusal('Unauthorized');
    context.records(members).put(id, { deleted_at: now() });
    return noContent();
  }),
  'PATCH trash/members/{id}': needs('members', 'write', (context) => {
    const { id } = context.record(members, context.params.id);
    return context.records(members).put(id, { deleted_at: null });
  }),

  'POST management/members/{id}/invitations': inviteMember,
  'POST members/{id}/invitations': inviteMember,
  'GET management/member-invitations': needs('members', 'read', (context) =>
    listed(context, context.records(invitations).all().map(shownInvitation)),
  ),
  'POST management/member-invitations': needs('members', 'write', (context) =>
    sendInvitation(context, {
      type: 'representative',
      member_representative_id: context.record(representatives, context.body['member_representative_id']).id,
    }),
  ),

  'POST management/members/{id}/representatives/{representative}': needs('members', 'write', (context) => {
    const { id } = context.record(members, context.params.id);
    const one = context.record(representatives, context.params.representative);
    const member_ids = [...new Set([...one.member_ids, id])];
    return created(context.records(representatives).put(one.id, { member_ids }));
  }),
  'POST management/member-representatives': needs('members', 'write', (context) => {
    const member = context.record(members, context.filled('from_member_id')['from_member_id']);
    return created(
      context.records(representatives).add({
        first_name: member.first_name,
        last_name: member.last_name,
        contact_email: member['contact_email'] as string | null,
        phone_number: member['phone_number'] as string | null,
        user_id: member.user_id,
        member_ids: [],
        has_main_member: true,
      }),
    );
  }),
  'DELETE management/member-representatives/{id}/users/{user}': needs('members', 'write', (context) => {
    const { id } = context.record(representatives, context.params.id);
    context.records(representatives).put(id, { user_id: null });
    return noContent();
  }),
};
