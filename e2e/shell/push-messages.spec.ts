import assert from 'node:assert/strict';
import { describe } from 'node:test';
import { RIVERSIDE } from '../lib/demo-gateway.ts';
import { eventually, journey } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';

describe('push messages', () => {
  journey('come once the user allows them', { signedIn: 'bob' }, async ({ page, gateway, open }) => {
    await open();
    await page.getByRole('tab', { name: 'Bob' }).waitFor();
    assert.deepEqual(gateway.requests({ path: 'push/tokens' }), []);

    await phoneEvent(page, 'push-token', { token: 'phone-of-bob' });
    await eventually(() => {
      const sent = gateway.requests({ method: 'POST', path: 'push/tokens' }).map(({ body }) => body);
      assert.deepEqual(sent, [{ token: 'phone-of-bob', service: 3 }]);
    });
  });

  journey('open the app as the member they were sent to', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
    await open();
    await page.getByRole('tab', { name: 'Emily' }).waitFor();
    const { id, uuid } = gateway.club(RIVERSIDE);
    const data = { club_uuid: uuid, club_id: String(id), user_id: '7', member_id: '72', id: '5', type: '0' };
    await phoneEvent(page, 'push-tap', { data });

    await eventually(() => assert.equal(new URL(page.url()).pathname, '/in-club/inbox/notifications'));
    await page.getByRole('tab', { name: 'Oliver' }).waitFor();
  });

  journey('show what is unread, and keep counting', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
    await open();
    const inbox = page.locator('ion-tab-button', { hasText: 'Inbox' });
    await inbox.getByText(/^\d+$/).waitFor();
    const counts = (count: number) => ({ new_count: count, new_counts_by_member: [{ member_id: 71, count }] });
    await eventually(() => {
      const channel = `club.${RIVERSIDE}.user.7`;
      const listeners = gateway.send(channel, 'notification.counts', counts(150));
      assert.ok(listeners > 0, 'nobody listens yet');
    });
    await inbox.getByText('99+').waitFor();
  });
});
