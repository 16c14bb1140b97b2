import { type View, listed } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import type { RouteTable } from '../core/routes.ts';
import { activityLogs } from '../data/activity-logs.ts';
import { users } from '../data/users.ts';

const view: View<{ id: number; user_id: number | null }> = {
  relations: {
    user: ({ user_id }, { records }) => {
      const account = records(users).get(user_id);
      if (!account) return null;
      const { id, email, first_name, last_name } = account;
      return { id, email, first_name, last_name };
    },
  },
};

/** What has happened to the records of the club; members read what they have done themselves. */
export const routes: RouteTable = {
  'GET management/activity-log': needs('logs', 'read', (context) =>
    listed(context, context.records(activityLogs).all(), view),
  ),
  'GET activity-log': (context) => {
    const own = context
      .records(activityLogs)
      .all()
      .filter(({ user_id }) => user_id === context.user.id);
    return listed(context, own, view);
  },
};
