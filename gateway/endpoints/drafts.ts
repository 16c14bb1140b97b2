import { created, noContent } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { now, timeOnDay } from '../core/dates.ts';
import { listed, shown } from '../core/lists.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';

interface Draft {
  id: number;
  user_id: number;
  member_id: number;
  updated_at: string;
  [field: string]: unknown;
}
const POST = 3;

const drafts = collection<Draft>('drafts', ({ club }) => {
  if (club.id !== 12) return [];
  const payload = {
    title: 'Who brings what on Sunday?',
    content: '<p>For the breakfast after our run. I have the coffee.</p>',
    with_survey: true,
    choices: ['Rolls', 'Cheese', 'Something sweet'],
    choice_limit: 1,
    comments_enabled: true,
    notify: false,
    team_id: 9,
    team_ids: [9],
  };
  const times = { created_at: timeOnDay(-1, '22:10'), updated_at: timeOnDay(-1, '22:14') };
  return [{ id: 1, reference_type: POST, payload, custom_id: 'posts/9', user_id: 8, member_id: 81, ...times }];
});

/** What a member has begun to write and not sent. */
export const routes: RouteTable = {
  'GET drafts': (context) => {
    const own = context
      .records(drafts)
      .all()
      .filter(({ member_id }) => member_id === context.member.id);
    return listed(context, own);
  },
  'GET drafts/{id}': (context) => shown(context, ownDraft(context)),
  'POST drafts': ({ records, filled, user, member }) => {
    const about = { user_id: user.id, member_id: member.id, created_at: now(), updated_at: now() };
    return created(records(drafts).add({ ...filled('reference_type'), ...about }));
  },
  'PATCH drafts/{id}': (context) =>
    context.records(drafts).put(ownDraft(context).id, { ...context.body, updated_at: now() }),
  'DELETE drafts/{id}': (context) => {
    context.records(drafts).remove(ownDraft(context).id);
    return noContent();
  },
};

function ownDraft({ record, params, member }: Context): Draft {
  const draft = record(drafts, params.id);
  if (draft.member_id !== member.id) throw new Refusal('NotFound');
  return draft;
}
