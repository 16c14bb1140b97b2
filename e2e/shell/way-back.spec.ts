import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { rows, search } from '../data-grid/grid.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { tab, tap } from '../lib/steps.ts';

async function goBack(page: Page): Promise<void> {
  const arrows = page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true });
  // Two pages can be seen while one gives way to the other.
  await eventually(async () => assert.equal(await arrows.count(), 1));
  // An impatient finger goes back once.
  await arrows.dblclick();
}

const isAt = (page: Page, path: string) => page.waitForURL((url) => url.pathname === `/in-club/${path}`);

journey('the arrow leads back to where somebody came from', { signedIn: 'ann' }, async ({ page, open }) => {
  await open('/in-club/dashboard');
  for (const [link, address] of [
    ['177 £', 'profile-settings/payments'],
    ['All events', 'events/simple'],
    ['Under 13 girls', 'boards/teams/5'],
  ]) {
    // The page that was left names the team, too, for as long as it can be seen.
    await sees(page, 'Unread posts');
    await visible(page, link).tap();
    await isAt(page, address);
    await goBack(page);
    await isAt(page, 'dashboard');
  }

  await visible(page, '177 £').tap();
  await visible(page, 'Membership, spring term').tap();
  await isAt(page, 'profile-settings/payments/51');
  await goBack(page);
  await isAt(page, 'profile-settings/payments');
  await page.getByRole('tab', { name: 'Emily' }).tap();
  await isAt(page, 'profile-settings');
  await visible(page, 'Payments').tap();
  await isAt(page, 'profile-settings/payments');
  await goBack(page);
  await isAt(page, 'profile-settings');
});

journey('staff come back to their search', { signedIn: 'max' }, async ({ page, open }) => {
  await open('/in-club/profile-settings/management/events');
  await search(page, 'barbecue');
  await eventually(async () => assert.equal(await rows(page).count(), 1));
  await rows(page).getByText('barbecue').tap();
  await sees(page, 'Event details');
  await goBack(page);
  await eventually(async () => assert.equal(await rows(page).count(), 1));
  await isAt(page, 'profile-settings/management/events');
});

journey('who stays with an unsent file still finds back', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/inbox/notifications');
  await visible(page, /The office has answered/).tap();
  await tab(page, 'Attachments').tap();
  gateway.answer({ method: 'PUT', path: 'uploads', status: 500 });
  await visible(page, 'Upload file').click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('Choose from files').click();
  await (await choosing).setFiles([{ name: 'letter.txt', mimeType: 'text/plain', buffer: Buffer.from('x') }]);
  await sees(page, 'Not uploaded');
  for (const answer of ['Cancel', 'OK']) {
    await goBack(page);
    await tap(page, answer);
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  }
  await isAt(page, 'inbox/notifications');
});
