import assert from 'node:assert/strict';
import { dialog, dialogStands, offer, tap } from '../club-access/steps.ts';
import { journey, sees, visible } from '../lib/journey.ts';
import { pressBack } from '../lib/phone.ts';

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
