import { created } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import type { Filter } from '../core/list-query.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import { REQUIRED } from '../core/required-text.ts';
import type { RouteTable } from '../core/routes.ts';
import { matches } from '../core/select.ts';
import { currentAuthor } from '../data/authors.ts';
import { members } from '../data/members.ts';
import {
  type Request,
  type RequestAttachment,
  requestAttachments,
  requestCategories,
  requests,
} from '../data/requests.ts';
import { requestComments } from './comments.ts';

const isOf =
  ({ id }: Request) =>
  (one: Record<string, unknown>): boolean =>
    one['secretariat_request_id'] === id;

const view: View<Request> = {
  search: ['subject'],
  relations: {
    member: ({ member_id }, { records }) => records(members).get(member_id),
    author: ({ author }) => author,
    secretariat_request_attachments: (request, context) =>
      context.records(requestAttachments).all().filter(isOf(request)),
    comments_enabled_effective: ({ comments_enabled, category_id }, { records }) =>
      comments_enabled ?? records(requestCategories).get(category_id)?.comments_enabled ?? true,
    comments_count: (request, context) => context.records(requestComments).all().filter(isOf(request)).length,
  },
  permissions: () => ({ read: true }),
};

const attachmentView: View<RequestAttachment> = { permissions: () => ({ read: true }) };

const ownRequests = ({ records, member }: Context): Request[] =>
  records(requests)
    .all()
    .filter(({ member_id }) => member_id === member.id);

/** Also those of the other members whom the user acts for. */
function reachable({ records, user }: Context, id: unknown): Request {
  const request = records(requests).get(id);
  if (!request || (!user.member_ids.includes(request.member_id) && !user.is_admin)) throw new Refusal('NotFound');
  return request;
}

const MAX_SUBJECT = 50;
const MAX_TEXT = 1000;

/** The gateway's words for what a new request lacks, under the names of the body. */
function check(
  { type, data, category_id, attachments }: Record<string, unknown>,
  { records, language }: Context,
): void {
  if (type === 'health_checkup') {
    const missing = ['file_id', 'valid_from'].filter((field) => !(data as Record<string, unknown>)[field]);
    if (missing.length) throw invalid(Object.fromEntries(missing.map((field) => [field, REQUIRED[language]])));
  }
  if (type !== 'custom') return;
  const { subject, content } = (data ?? {}) as { subject?: string; content?: string };
  const categories = records(requestCategories)
    .all()
    .filter(({ is_active }) => is_active);
  const needsFile = categories.find(({ id }) => id === category_id)?.attachment_relevancy === 1;
  const errors = {
    ...(needsFile && !(attachments as unknown[] | undefined)?.length && { attachments: 'Please add it.' }),
    ...(categories.length && !categories.some(({ id }) => id === category_id) && { category_id: 'Choose one.' }),
    ...(!subject && { 'data.subject': 'Please give it a subject.' }),
    ...((subject?.length ?? 0) > MAX_SUBJECT && { 'data.subject': `At most ${MAX_SUBJECT} characters.` }),
    ...(!content && { 'data.content': 'What would you like?' }),
    ...((content?.length ?? 0) > MAX_TEXT && { 'data.content': `At most ${MAX_TEXT} characters.` }),
  };
  if (Object.keys(errors).length) throw invalid(errors);
}

export const routes: RouteTable = {
  'GET secretariat-request-categories': (context) =>
    listed(context, context.records(requestCategories).all(), { search: ['label'] }),
  'GET secretariat-requests': needs('secretariat_requests', 'access', (context) =>
    listed(context, ownRequests(context), view),
  ),
  'GET secretariat-requests/{id}': needs('secretariat_requests', 'access', (context) =>
    shown(context, reachable(context, context.params.id), view),
  ),

  'POST secretariat-requests': needs('secretariat_requests', 'access', (context) => {
    const { type, data, attachments, ...body } = context.filled('type', 'data') as Record<string, unknown> & {
      type: string;
      data: Record<string, unknown>;
      attachments?: Pick<RequestAttachment, 'name' | 'filename' | 'file_id'>[];
    };
    check({ type, data, attachments, ...body }, context);
    const request = context.records(requests).add({
      category_id: null,
      ...body,
      type,
      state: 0,
      status: 'open',
      member_id: Number(body['member_id'] ?? context.member.id),
      subject: data['subject'] ?? type.replaceAll('_', ' '),
      payload: { fields: data, meta_data: { user_id: context.user.id } },
      author: currentAuthor(context),
      created_at: now(),
      last_activity_at: now(),
      handled_at: null,
    });
    for (const attachment of attachments ?? []) attach(context, { ...attachment, secretariat_request_id: request.id });
    if (type === 'health_checkup') {
      context.records(members).put(request.member_id, { has_health_checkup_pending: true });
    }
    return created(shown(context, request, view));
  }),

  'GET secretariat-request-attachments': (context) => {
    const own = new Set(ownRequests(context).map(({ id }) => id));
    const files = context.records(requestAttachments).all();
    return listed(
      context,
      files.filter(({ secretariat_request_id }) => own.has(secretariat_request_id)),
      attachmentView,
    );
  },
  'POST secretariat-request-attachments': (context) => {
    const body = context.filled('file_id', 'secretariat_request_id') as unknown as RequestAttachment;
    reachable(context, body.secretariat_request_id);
    return created(shown(context, attach(context, body), attachmentView));
  },
  'POST bulk/secretariat-request-attachments': (context) => {
    const { filters } = context.filled('filters', 'operation') as unknown as { filters: Filter[] };
    const wanted = context
      .records(requestAttachments)
      .all()
      .filter((file) => filters.every((filter) => matches(file, filter)));
    for (const { id, secretariat_request_id } of wanted) {
      reachable(context, secretariat_request_id);
      context.records(requestAttachments).put(id, { marked_for_deletion_at: now() });
    }
    return { ids: wanted.map(({ id }) => id) };
  },
};

function attach(context: Context, file: Omit<RequestAttachment, 'id'>): RequestAttachment {
  context.records(requests).put(Number(file['secretariat_request_id']), { last_activity_at: now() });
  return context.records(requestAttachments).add({
    ...file,
    author: currentAuthor(context),
    created_at: now(),
    updated_at: now(),
  } as Omit<RequestAttachment, 'id'>);
}
