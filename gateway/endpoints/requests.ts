import { created } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { now, timeOnDay } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { members } from '../data/members.ts';

interface Category {
  id: number;
  label: string;
  [field: string]: unknown;
}

/** What a member has asked the club's office for. */
interface Request {
  id: number;
  type: string;
  status: 'open' | 'confirmed' | 'rejected';
  /** Whose turn it is: 0 the club's, 1 the member's. */
  state: 0 | 1;
  member_id: number;
  payload: { fields: { subject?: string; content?: string; [field: string]: unknown }; meta_data: object };
  attachments: { file_id: number; name: string; filename: string }[];
  [field: string]: unknown;
}

const categories = collection<Category>('secretariat-request-categories', () =>
  [
    ['Confirmation for school', 'For a day off because of a match or camp.', 2],
    ['Lost and found', 'Tell us what it looks like; a photo helps.', 2],
    ['Something else', 'Ask us anything.', 0],
  ].map(([label, description, attachment_relevancy], index) => ({
    id: index + 1,
    type: 1,
    label: String(label),
    description,
    attachment_relevancy,
    comments_enabled: true,
    is_active: true,
    notify: true,
    created_at: timeOnDay(-300, '10:00'),
    updated_at: timeOnDay(-300, '10:00'),
  })),
);

const requests = collection<Request>('secretariat-requests', ({ records }) => {
  const about = (id: number, member_id: number, subject: string, daysAgo: number, status: Request['status']) => ({
    id,
    type: 'custom',
    status,
    state: 0 as const,
    member_id,
    category_id: 1,
    subject,
    note: null,
    created_at: timeOnDay(-daysAgo, '17:30'),
    last_activity_at: timeOnDay(-daysAgo + 1, '09:15'),
    handled_at: status === 'open' ? null : timeOnDay(-daysAgo + 1, '09:15'),
    comments_enabled: true,
    created_by_management: false,
    payload: { fields: { subject, content: '<p>Could you please send it by Friday?</p>' }, meta_data: {} },
    attachments: [],
  });
  return [
    about(1, 71, 'A note for school', 3, 'open'),
    about(2, 71, 'Blue jacket left in the changing room', 20, 'confirmed'),
    about(3, 81, 'Proof of membership', 12, 'rejected'),
  ].filter(({ member_id }) => records(members).get(member_id));
});

const view: View<Request> = {
  search: ['subject'],
  relations: {
    member: ({ member_id }, { records }) => records(members).get(member_id),
    secretariat_request_attachments: ({ attachments }) => attachments,
    comments_enabled_effective: () => true,
    comments_count: () => 0,
  },
  permissions: () => ({ read: true }),
};

const own = ({ records, member }: Context): Request[] =>
  records(requests)
    .all()
    .filter(({ member_id }) => member_id === member.id);

export const routes: RouteTable = {
  'GET secretariat-request-categories': (context) =>
    listed(context, context.records(categories).all(), { search: ['label'] }),
  'GET secretariat-requests': (context) => listed(context, own(context), view),
  'GET secretariat-requests/{id}': (context) => {
    const request = own(context).find(({ id }) => String(id) === context.params.id);
    if (!request) throw new Refusal('NotFound');
    return shown(context, request, view);
  },

  'POST secretariat-requests': (context) => {
    const { type, data, ...body } = context.filled('type', 'data') as {
      type: string;
      data: Request['payload']['fields'];
    };
    if (type === 'custom' && !data.subject) throw invalid({ subject: 'Please give it a subject.' });
    const request = context.records(requests).add({
      state: 0,
      attachments: [],
      ...body,
      type,
      status: 'open',
      member_id: context.member.id,
      subject: data.subject ?? type.replaceAll('_', ' '),
      payload: { fields: data, meta_data: { user_id: context.user.id } },
      created_at: now(),
      last_activity_at: now(),
    });
    return created(shown(context, request, view));
  },
};
