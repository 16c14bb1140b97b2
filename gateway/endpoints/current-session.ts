import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { ageOn } from '../core/dates.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { countUnconfirmed } from '../data/consents.ts';
import { rightsOf } from '../data/rights-of.ts';

export const routes: RouteTable = {
  /** Also tells a stranger about the club: then without anything personal. */
  'GET auth/current': anyone((context) => ({ ...aboutClub(context), ...(context.holder && aboutUser(context)) })),
};

/** What the operator of the gateway switches on for the club; steered as "session-configuration/all". */
const sessionConfiguration = collection('session-configuration', () => [
  {
    id: 'all',
    show_recommend_qor: false,
    phase: 3,
    show_ppc: true,
    is_external_support_enabled: false,
    use_payment_symbols: true,
  },
]);

const aboutClub = ({ club, records }: Context) => ({
  club,
  environment: club.environment,
  configuration: records(sessionConfiguration).get('all'),
});

function aboutUser(context: Context) {
  const { user, activeMember } = context;
  const own = context.membersOf(user);
  const withAge = own.map((member) => ({ ...member, age: ageOn(member.birthdate) }));
  const { id, email, first_name, last_name, language_id, is_admin, has_mobile_app } = user;
  return {
    user: { id, email, first_name, last_name, language_id, is_admin, has_mobile_app },
    active_member: withAge.find((member) => member.id === activeMember?.id),
    members: withAge,
    representative: user.is_representative
      ? {
          id,
          first_name,
          last_name,
          full_name: `${last_name} ${first_name}`,
          contact_email: email,
          phone_number: '(+44)1632960700',
          user_id: id,
          members_count: own.length,
        }
      : null,
    permissions: rightsOf(user, activeMember),
    unread_notifications_count: user.unread_notifications_count ?? 0,
    unconfirmed_consents_count: countUnconfirmed(context, activeMember?.id),
    covid_infectivity: null,
  };
}
