import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey } from '../lib/journey.ts';
import { comeBack } from '../lib/phone.ts';

const badge = (page: Page) => page.locator('ion-tab-button', { hasText: 'Inbox' }).getByText(/^\d+\+?$/);

for (const status of [403, 500, 503]) {
  journey(`portraits and counts answered with ${status} cost no page`, { signedIn: 'bob' }, async (stage) => {
    const { page, gateway, open } = stage;
    const body = { type: status === 403 ? 'Unauthorized' : 'Maintenance', message: 'No' };
    const questions = ['images/', 'new-counts', 'mailing-messages', 'global_update'];
    for (const path of questions) gateway.answer({ path, status, body, times: 99 });
    await open();
    await page.getByRole('tab', { name: 'Bob' }).waitFor();
    for (const path of questions) await eventually(() => assert.ok(gateway.requests({ path }).length, path));
    await page.waitForURL('**/in-club/dashboard');
    await page.getByRole('tab', { name: 'Bob' }).waitFor();
    assert.equal(await page.locator('ion-toast').count(), 0);
  });
}

journey('a return without a connection keeps the count and its live news', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const counts = () => gateway.requests({ path: 'new-counts' }).length;
  await open();
  await badge(page).waitFor();
  await eventually(() => assert.ok(gateway.requests({ method: 'SUBSCRIBE' }).length));

  const asked = counts();
  for (const path of ['new-counts', 'mailing-messages']) gateway.answer({ path, drop: true, times: 99 });
  await comeBack(page);
  await eventually(() => assert.ok(counts() > asked));
  await badge(page).waitFor();

  const news = { new_count: 150, new_counts_by_member: [{ member_id: 71, count: 150 }] };
  await eventually(async () => {
    gateway.send('club.12.user.7', 'notification.counts', news);
    assert.match(await badge(page).innerText(), /99\+/);
  });
});
