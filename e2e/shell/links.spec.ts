import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { Page } from 'playwright-core';
import { eventually, journey } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';
import { dialog, dialogStands, tap } from '../lib/steps.ts';
import { inAppScheme, shortLink } from './short-link.ts';

const ANN = 7;
const PAYMENT = { actionId: 'gpd', params: [55], userId: ANN, memberId: 72 };

const isAt = (page: Page, path: string) => eventually(() => assert.equal(new URL(page.url()).pathname, path));
const actsAs = (page: Page, name: string) => page.getByRole('tab', { name }).waitFor();

describe('links from outside', () => {
  journey('open their page as the member they were sent to', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
    await open();
    await actsAs(page, 'Emily');
    const link = shortLink(gateway, PAYMENT);
    await phoneEvent(page, 'url-open', { url: link });

    await isAt(page, '/in-club/profile-settings/payments/55');
    await actsAs(page, 'Oliver');
    const [renewal] = gateway.requests({ method: 'POST', path: 'auth/tokens' });
    assert.deepEqual(renewal.body, { member_id: 72 });
    const reports = gateway.requests({ path: 'statistics/links' });
    assert.deepEqual(
      reports.map(({ body }) => body),
      [{ link_url: link }],
    );
  });

  journey('are not counted when they come from the app itself', { signedIn: 'ann' }, async (stage) => {
    const { page, gateway, open } = stage;
    await open();
    await actsAs(page, 'Emily');
    await phoneEvent(page, 'url-open', { url: inAppScheme(shortLink(gateway, PAYMENT)) });

    await isAt(page, '/in-club/profile-settings/payments/55');
    await actsAs(page, 'Oliver');
    assert.deepEqual(gateway.requests({ path: 'statistics/links' }), []);
  });

  journey('lead to the clubs when they are damaged, and cost no login', { signedIn: 'ann' }, async (stage) => {
    const { page, gateway, open } = stage;
    await open();
    await actsAs(page, 'Emily');
    const link = shortLink(gateway, PAYMENT);
    await phoneEvent(page, 'url-open', { url: link.slice(0, -1) + (link.endsWith('a') ? 'b' : 'a') });

    await isAt(page, '/club-manager');
    assert.match(await storedClubs(page), /ann@example.org/);
  });

  journey('lead to the clubs when the login has ended meanwhile', { signedIn: 'ann' }, async (stage) => {
    const { page, gateway, open } = stage;
    await open();
    await actsAs(page, 'Emily');
    gateway.expireTokens(ANN, 'refresh');
    await phoneEvent(page, 'url-open', { url: shortLink(gateway, PAYMENT) });

    await isAt(page, '/club-manager');
    assert.match(await storedClubs(page), /ann@example.org/);
  });

  journey(
    'win over the login that was used last when they open the app',
    { signedIn: ['bob', 'ann'] },
    async (stage) => {
      const { page, gateway, open } = stage;
      const link = shortLink(gateway, { ...PAYMENT, memberId: 71 });
      await page.addInitScript((url) => {
        if (sessionStorage.getItem('opened')) return;
        sessionStorage.setItem('opened', 'yes');
        addEventListener('DOMContentLoaded', () =>
          dispatchEvent(new CustomEvent('demo:url-open', { detail: { url } })),
        );
      }, link);
      await open();
      await isAt(page, '/in-club/profile-settings/payments/55');
      await actsAs(page, 'Emily');
    },
  );
});

journey('a linked word in a text that is being written opens nothing', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  gateway.put('posts', 20, { content: '<p>The bus leaves from the <a href="https://example.org/">clubhouse</a>.</p>' });
  await open('/in-club/boards/teams/5/posts/20');
  await page.getByRole('button', { name: 'Post', exact: true }).tap();
  await tap(page, 'Edit');
  await dialogStands(page);
  const link = dialog(page).getByRole('link', { name: 'clubhouse' });
  await link.tap();
  await eventually(async () =>
    assert.ok(await link.evaluate((word) => word.contains(getSelection()?.anchorNode ?? null))),
  );
  assert.equal(page.context().pages().length, 1);
});

const storedClubs = (page: Page) =>
  page.evaluate(() => localStorage.getItem('CapacitorStorage.ClubManager::StoredClubs') ?? '');
