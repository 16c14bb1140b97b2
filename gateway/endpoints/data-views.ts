import { created, noContent } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { listed } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import { Refusal } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { dataViewRoutes } from '../data-views/data-view.ts';
import { managementEvents } from '../data-views/management-events.ts';
import { managementMembers, managementRepresentatives } from '../data-views/members.ts';
import { supporters, supportersView } from '../data-views/supporters.ts';

interface SavedView {
  id: number;
  user_id: number;
  name: string;
  type: string;
  [field: string]: unknown;
}
const savedViews = collection<SavedView>('data-views');

export const routes: RouteTable = {
  ...dataViewRoutes(managementMembers, (handle) => needs('members', 'read', handle)),
  ...dataViewRoutes(managementRepresentatives, (handle) => needs('members', 'read', handle)),
  ...dataViewRoutes(managementEvents, (handle) => needs('events', 'read', handle)),
  // The gallery shows these without a sign-in.
  ...dataViewRoutes(supportersView, anyone),
  'GET supporters': anyone((context) =>
    listed(context, context.records(supporters).all(), { search: ['full_name', 'town'] }),
  ),

  'GET management/data-views': (context) => listed(context, ownViews(context)),
  'GET management/data-views/{id}': ownView,
  'POST management/data-views': ({ filled, records, user }) => {
    const body = filled('name', 'type');
    const about = { user_id: user.id, created_at: now(), updated_at: now() };
    return created(records(savedViews).add({ ...body, ...about } as Omit<SavedView, 'id'>));
  },
  'PUT management/data-views/{id}': change,
  'PATCH management/data-views/{id}': change,
  'DELETE management/data-views/{id}': (context) => {
    context.records(savedViews).remove(ownView(context).id);
    return noContent();
  },
};

const ownViews = ({ records, user }: Context): SavedView[] =>
  records(savedViews)
    .all()
    .filter(({ user_id }) => user_id === user.id);

function ownView(context: Context): SavedView {
  const view = ownViews(context).find(({ id }) => String(id) === context.params.id);
  if (!view) throw new Refusal('NotFound');
  return view;
}

function change(context: Context): SavedView {
  const { id } = ownView(context);
  return context.records(savedViews).put(id, { ...context.body, updated_at: now() });
}
