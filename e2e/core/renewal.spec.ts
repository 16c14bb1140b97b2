import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees, started } from '../lib/journey.ts';
import { comeBack } from '../lib/phone.ts';
import { PEOPLE } from '../lib/sign-in.ts';
import { tap } from '../lib/steps.ts';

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

journey('a renewal without an answer leads nobody away', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  const comment = page.getByRole('textbox', { name: 'Comment' });
  await open('/in-club/boards/teams/5/posts/20#comments');
  await comment.waitFor();
  gateway.expireTokens(PEOPLE.ann.id);
  gateway.answer({ path: 'auth/tokens', drop: true, times: 99 });
  await comeBack(page);
  await eventually(() => assert.ok(renewals(gateway).length));
  // A change is told, and its words stay.
  await comment.fill('Who drives?');
  await tap(page, 'Comment');
  await sees(page, /There's no answer right now/);
  assert.equal((await comment.innerText()).trim(), 'Who drives?');
  assert.match(page.url(), /posts\/20/);
  gateway.recover();
  // Failures that follow at once share its outcome.
  await eventually(async () => assert.equal(await page.locator('ion-toast').count(), 0));
  await tap(page, 'Comment');
  await eventually(async () => assert.equal((await comment.innerText()).trim(), ''));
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
