import assert from 'node:assert/strict';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';
import { closeDialog, dialogStands } from '../lib/steps.ts';

const PROFILE = '/in-club/profile-settings';

journey('the profile page leads on and follows what the club allows', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  gateway.put('session-configuration', 'all', { show_recommend_qor: true, is_external_support_enabled: true });
  await open(PROFILE);
  for (const row of ['Switch member', 'Contact support', 'Learn more']) await sees(page, row);
  assert.equal(await visible(page, 'Storage Dump').count(), 0);
  await visible(page, 'Learn more').click();
  await sees(page, 'Go to program');
  await closeDialog(page);
  await visible(page, 'Payments').click();
  await page.waitForURL(/payments$/);
});

journey('a tapped message opens its dialog once', { signedIn: 'ann' }, async ({ page, open }) => {
  await open(`${PROFILE}?showSuccessNotificationTest=true&tab=2&showRecommendQorDialog=true`);
  await sees(page, 'Notifications are delivered correctly to your device.');
  assert.match(page.url(), /profile-settings\?tab=2$/);
  assert.equal(await page.locator('ion-modal').count(), 1);
});

journey('a refused permission ends the push test', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open(PROFILE);
  await visible(page, 'Notifications test').click();
  await dialogStands(page);
  await visible(page, 'Launch test').click();
  await phoneEvent(page, 'push-refused', {});
  await sees(page, /you need to enable notifications/);
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  assert.equal(gateway.requests({ path: 'testing/notifications' }).length, 0);
});

journey('a push test without a line says so, and can be tried again', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(PROFILE);
  await visible(page, 'Notifications test').click();
  await dialogStands(page);
  gateway.answer({ path: 'testing/notifications', drop: true, times: 9 });
  await visible(page, 'Launch test').click();
  await phoneEvent(page, 'push-token', { token: 'phone-1' });
  await page.locator('ion-toast').waitFor();
  gateway.recover();
  await visible(page, 'Launch test').click();
  await phoneEvent(page, 'push-token', { token: 'phone-1' });
  await sees(page, 'Has the test notification arrived?');
});

journey('language and colours hold after a restart, in every club', { signedIn: ['ann', 'eve'] }, async (stage) => {
  const { page, open } = stage;
  await open('/preferences');
  await visible(page, 'System settings').click();
  await dialogStands(page);
  await visible(page, 'Dark mode').click();
  await eventually(async () =>
    assert.match((await page.locator('html').getAttribute('class')) ?? '', /color-scheme--require-dark/),
  );
  await closeDialog(page);
  await visible(page, 'Default by device').click();
  await dialogStands(page);
  await visible(page, 'Čeština').click();
  await sees(page, 'Přehled');
  assert.match((await page.locator('html').getAttribute('class')) ?? '', /color-scheme--require-dark/);

  await open('/club-manager');
  await visible(page, 'Hilltop Athletics').click();
  await sees(page, 'Nadcházející události');
  await sees(page, 'Lindqvist Eve');
  assert.match((await page.locator('html').getAttribute('class')) ?? '', /color-scheme--require-dark/);
});
