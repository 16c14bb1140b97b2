import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, started } from '../lib/journey.ts';

const renewals = (gateway: DemoGateway) => gateway.requests({ method: 'POST', path: 'auth/tokens' });

/** The session, as often as the app has asked for it: its answer and the bearer it went with. */
const sessions = (gateway: DemoGateway) =>
  gateway
    .requests({ path: 'auth/current' })
    .map(({ headers, status }) => ({ bearer: headers['authorization'], status }));

async function isInTheClub(page: Page): Promise<void> {
  await page.waitForURL('**/in-club/**');
  const stored = await page.evaluate(() => localStorage.getItem('CapacitorStorage.ClubManager::StoredClubs'));
  assert.match(stored ?? '', /bob@example\.org/);
}

journey(
  'an expired access token is renewed once and for good',
  { signedIn: 'bob' },
  async ({ page, gateway, open }) => {
    gateway.expireTokens(8);
    gateway.answer({ path: 'auth/tokens', delay: 300 });
    await open();
    await isInTheClub(page);
    assert.deepEqual(
      renewals(gateway).map(({ body }) => body),
      [{ member_id: 81 }],
    );
    const [refused, repeated] = sessions(gateway);
    assert.deepEqual([refused.status, repeated.status], [401, 200]);

    await page.reload();
    await isInTheClub(page);
    assert.equal(renewals(gateway).length, 1);
    assert.deepEqual(sessions(gateway).at(-1), repeated);
  },
);

journey('parallel requests with an expired token share one renewal', { signedIn: 'bob' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open('/in-club/profile-settings');
  await page.getByRole('tab', { name: 'Bob' }).waitFor();
  await page.waitForLoadState('networkidle');
  gateway.answer({ path: 'auth/tokens', delay: 500 });
  gateway.expireTokens(8);
  await page.getByRole('tab', { name: 'Events' }).click();

  await eventually(() => {
    const answers = Map.groupBy(gateway.requests(), ({ method, path }) => `${method} ${path}`);
    const refused = [...answers.values()].filter((of) => of.some(({ status }) => status === 401));
    assert.ok(refused.length > 1, 'several requests were refused');
    assert.ok(refused.every((of) => of.at(-1)?.status === 200));
  });
  assert.equal(renewals(gateway).length, 1);
  await isInTheClub(page);
});

journey('a renewal that gets no answer costs nothing', { signedIn: 'bob' }, async ({ page, gateway, open }) => {
  gateway.expireTokens(8);
  gateway.answer({ path: 'auth/tokens', drop: true, times: 99 });
  await open();
  await started(page);
  assert.ok(renewals(gateway).length);
  gateway.recover();
  await open();
  await isInTheClub(page);
  assert.equal(gateway.requests({ method: 'DELETE', path: 'auth/sessions' }).length, 0);
});
