import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, dialogStands, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

const PROFILE = '/in-club/profile-settings/profile';

walk("a member's own data", { signedIn: 'bob' }, async ({ page, open }, look) => {
  await open(PROFILE);
  await sees(page, /Left back since/);
  await look('profile');
  await tap(page, 'Upload photo');
  await dialogStands(page);
  await look('photo');
  await closeDialog(page);
  await open(`${PROFILE}/update`);
  await page.getByLabel('About me').waitFor();
  await look('form for the own data');

  await open(`${PROFILE}/health-checkup`);
  await sees(page, 'invalid');
  await look('check-ups');
  await tap(page, 'New check-up');
  await dialogStands(page);
  await look('new check-up');
  await closeDialog(page);
  await open(`${PROFILE}/files`);
  await page.locator('qor-member-files-list').getByRole('button').first().waitFor();
  await look('files');

  await open(`${PROFILE}/consents`);
  await sees(page, 'Photos');
  await look('answers to consents');
  await visible(page, 'Photos').click();
  await dialogStands(page);
  await look('an answer to a consent');
});

walk('what holds a member before the club', { signedIn: 'bob' }, async ({ gateway, page, open }, look) => {
  gateway.remove('consent-statements', 811);
  await open();
  await sees(page, 'Consents & GDPR');
  await look('consents that wait');
  await page.locator('qor-ion-consent').getByRole('button').click();
  await sees(page, /We keep your name/);
  await dialogStands(page);
  await look('a consent');
  const consent = { consent_id: 1, version_id: 1 };
  gateway.put('consent-statements', 811, { ...consent, member_id: 81, granted: null, token: 'from-the-e-mail' });
  await open('/in-club/consent-verification/from-the-e-mail');
  await sees(page, 'Confirm and continue');
  await sees(page, /We keep your name/);
  await look('a consent that an e-mail leads to');
  gateway.put('members', 81, { personal_data_check: { is_required: true } });
  await open();
  await page.getByLabel('First name').waitFor();
  await look('data check');
});

walk('the sheet about a member', { signedIn: 'bob' }, async ({ page, open }, look) => {
  await open('/gallery/member-sheet');
  await page.getByRole('button', { name: 'Turner Bob' }).click();
  await page.locator('ion-modal').getByText('Shirt size').waitFor();
  // It scrolls once it is as high as it can be.
  await page
    .locator('ion-modal')
    .evaluate((sheet) =>
      (sheet as HTMLElement & { setCurrentBreakpoint: (to: number) => unknown }).setCurrentBreakpoint(1),
    );
  await look('sheet');
});

walk('the proof of membership', { signedIn: 'bob' }, async ({ page, open }, look) => {
  await open('/gallery/membership');
  await tap(page, "Bob's card");
  await tap(page, 'Member data');
  await dialogStands(page);
  await look('card');
  await closeDialog(page);
  await tap(page, 'Invite');
  await sees(page, 'Share');
  await dialogStands(page);
  await look('invitation of others');
});

walk('what the office does with members', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open('/gallery/member-forms');
  await tap(page, 'Add a representative');
  await dialogStands(page);
  await look('choice of a representative');
  await closeDialog(page);
  await tap(page, 'Request a data check');
  await dialogStands(page);
  await look('time of a data check');
});
