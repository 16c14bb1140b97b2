import type { Context } from '../core/context.ts';
import { isFor, mails } from './mails.ts';
import { notifications } from './notifications.ts';

/** What each of the user's members hasn't read yet. */
export function unreadByMember({ records, user }: Pick<Context, 'records' | 'user'>, kind: 'notifications' | 'mails') {
  return user.member_ids.map((member_id) => ({
    member_id,
    count:
      kind === 'notifications'
        ? records(notifications)
            .all()
            .filter((one) => one.member_id === member_id && !one.read_at).length
        : records(mails)
            .all()
            .filter((mail) => isFor(mail, member_id) && !mail.seen_by.includes(member_id)).length,
  }));
}
