import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { offer } from '../club-access/steps.ts';
import { eventually, journey, openTab, sees, visible } from '../lib/journey.ts';
import { pressBack } from '../lib/phone.ts';
import { dialog, dialogStands, tap } from '../lib/steps.ts';

journey(
  'the back button closes a dialog, not the page beneath, while a toast shows',
  { signedIn: 'bob' },
  async (stage) => {
    const { page, gateway, open } = stage;
    await open('/in-club/profile-settings');
    await visible(page, 'Payments').tap();
    await visible(page, 'Membership, spring term').tap();
    await tap(page, 'Pay now');
    await tap(page, 'From account');
    await dialogStands(page);
    gateway.answer({ method: 'POST', path: 'payments', status: 500, body: '', times: 9 });
    await tap(page, 'Confirm');
    await page.locator('ion-toast').waitFor();
    await pressBack(page);
    await sees(page, 'Are you sure to leave the page?');
    await tap(page, 'OK');
    await dialog(page).waitFor({ state: 'detached' });
    await sees(page, 'Pay now');
  },
);

journey('the back button closes a picture that fills the screen', { signedIn: 'ann' }, async ({ page, open }) => {
  await open('/in-club/profile-settings/payments/51');
  await tap(page, 'Show QR code');
  const picture = page.locator('qor-image-overlay-content');
  await picture.waitFor();
  await pressBack(page);
  await picture.waitFor({ state: 'detached' });
  assert.match(page.url(), /payments\/51$/);
});

journey('the back button ends the search for a code', {}, async ({ page, gateway, open }) => {
  offer(gateway, 2);
  await open();
  await tap(page, 'Add my club');
  const camera = page.locator('qor-barcode-scanner-overlay');
  await camera.waitFor();
  await pressBack(page);
  await camera.waitFor({ state: 'detached' });
  await sees(page, 'Add my club');
});

journey('the back button leads from page to page, from tab to tab, and out', { signedIn: 'ann' }, async (stage) => {
  const { page, open } = stage;
  const isAt = (path: string) => page.waitForURL(`**/in-club/${path}`);
  await open();
  await openTab(page, 'Inbox');
  await visible(page, 'Noted, Emily.').tap();
  await isAt('boards/teams/5/posts/9#comments');
  await pressBack(page);
  await isAt('inbox/notifications');
  await openTab(page, 'Events');
  await visible(page, 'All events').tap();
  await page.getByRole('link', { name: /^Parents’ evening/ }).tap();
  await sees(page, 'My attendance');
  for (const path of ['events/simple', 'events', 'inbox/notifications', 'dashboard']) {
    await pressBack(page);
    await isAt(path);
  }
  await pressBack(page);
  await sees(page, 'If so, repeat the action.');
  await leaves(page);
});

journey('the back button leads back into the club when a page has failed', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  for (const [status, explanation] of [
    [404, 'Dead end'],
    [500, "Something's gone wrong"],
  ] as const) {
    gateway.answer({ path: 'v2/events/9', status, body: {}, times: 9 });
    await open('/in-club/events/simple/9');
    await sees(page, explanation);
    // Pressed while the page is still coming in, the button can mean the page before.
    await eventually(async () => {
      if (!page.url().endsWith('/in-club/dashboard')) await pressBack(page);
      await page.waitForURL('**/in-club/dashboard', { timeout: 3000 });
    });
    gateway.recover();
  }
});

journey('the back button leads out of the app where there is no club', {}, async ({ page, open }) => {
  await open();
  await sees(page, 'Add my club');
  await leaves(page);
});

journey('the back button leads to no tab of a club that has been left', { signedIn: 'bob' }, async (stage) => {
  const { page, open } = stage;
  await open();
  await openTab(page, 'Events');
  await openTab(page, 'Bob');
  await visible(page, 'My clubs').tap();
  await page.locator('ion-tab-bar').waitFor({ state: 'detached' });
  await pressBack(page);
  await sees(page, 'If so, repeat the action.');
  await leaves(page);
});

journey('the back button leads through an invitation as its arrow does', {}, async ({ page, gateway, open }) => {
  const { id, uuid } = gateway.club();
  await open(`/invitation/WELCOME?pin=0123&clubId=${id}&clubUUID=${uuid}`);
  await tap(page, 'Continue');
  await sees(page, 'User account of representative');
  await pressBack(page);
  await sees(page, "I'm the member's representative");
  await pressBack(page);
  await page.waitForURL('**/club-manager');
});

async function leaves(page: Page): Promise<void> {
  await page.evaluate(() => addEventListener('demo:exit', () => (document.title = 'Left')));
  await eventually(async () => {
    await pressBack(page);
    assert.equal(await page.title(), 'Left');
  });
}
