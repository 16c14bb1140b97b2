import { now } from '../core/dates.ts';
import type { RouteTable } from '../core/routes.ts';

export const routes: RouteTable = {
  /** No push service stands behind this gateway: a test plays the message that arrives. */
  'POST testing/notifications': ({ body, member }) => {
    const { type, title, body: text, payload } = body as Record<string, unknown>;
    return {
      system_notification: { id: 1, member_id: member.id, type, title, body: text, payload, created_at: now() },
      unique: crypto.randomUUID(),
      success: true,
      error: null,
      mobile_notifications: [],
    };
  },
};
