import { logIn, offer, typeAppCode } from '../../club-access/steps.ts';
import type { DemoGateway } from '../../lib/demo-gateway.ts';
import { HILLTOP } from '../../lib/demo-gateway.ts';
import { sees } from '../../lib/journey.ts';
import { button, closeDialog, closeMenu, dialogStands, menuStands, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('the way to a club', {}, async ({ page, gateway, open }, look) => {
  await open();
  await sees(page, 'Your club in your pocket!');
  await look('start');
  await tap(page, 'More information');
  await menuStands(page);
  await look('about the app');
  await closeMenu(page);

  await tap(page, 'Add my club');
  await menuStands(page);
  await look('ways to add a club');
  await tap(page, 'Enter numeric code');
  await page.getByLabel('Application code').waitFor();
  await dialogStands(page);
  await look('code');
  gateway.answer({ path: 'mobile-app/clubs', status: 404, body: { message: 'No such club' } });
  await typeAppCode(page, '999999');
  await sees(page, 'No such club');
  await look('code that is wrong');
  await closeDialog(page);

  await tap(page, 'Add my club');
  await tap(page, 'Find the nearest ones nearby');
  await sees(page, /location/);
  await dialogStands(page);
  await look('clubs nearby without a position');
  await closeDialog(page);

  await tap(page, 'Add my club');
  await tap(page, 'Select from the list.');
  await sees(page, 'FC Riverside');
  await dialogStands(page);
  await look('list of clubs');
});

walk('the clubs around the phone', { geolocation: { latitude: 51.28, longitude: -0.75 } }, async (stage, look) => {
  const { page, gateway, open } = stage;
  offer(gateway, 1);
  await open();
  await tap(page, 'Add my club');
  await sees(page, 'Hilltop Athletics');
  await dialogStands(page);
  await look('clubs nearby');
});

walk('the login', {}, async ({ page, gateway, open }, look) => {
  gateway.put('users', 8, { one_time_code: '654321', has_new_code_app: true });
  offer(gateway, 3);
  await open();
  await tap(page, 'Add my club');
  await typeAppCode(page, '123456');
  await page.getByLabel('Password').waitFor();
  await dialogStands(page);
  await look('login');
  await tap(page, 'Log in');
  await look('login with mistakes');

  await page.getByRole('button', { name: 'Forgotten password?' }).click();
  await page.locator('qor-lost-password-form').waitFor();
  await dialogStands(page);
  await look('forgotten password');
  await page.locator('qor-lost-password-form').getByLabel('E-mail').fill('bob@example.org');
  await tap(page, 'Confirm');
  await sees(page, /We've sent you a link/);
  await dialogStands(page);
  await look('link to a new password');
  await closeDialog(page);

  await logIn(page, 'bob@example.org');
  await page.getByAltText('OTP QR code').waitFor();
  await dialogStands(page);
  await look('one-time code');
});

walk('the registration', {}, async ({ page, gateway, open }, look) => {
  gateway.put('forms', 'auth/member_registration', { captcha_type: null }, HILLTOP);
  offer(gateway, 3);
  await open();
  await tap(page, 'Add my club');
  await typeAppCode(page, '345678');
  await page.getByRole('button', { name: 'New registration' }).click();
  await button(page, 'Send registration').waitFor();
  await dialogStands(page);
  await look('registration');
  await tap(page, 'Send registration');
  await look('registration with mistakes');
});

walk('"My clubs" on an iPhone', { signedIn: ['bob', 'ann', 'eve'], iphone: true }, async ({ page, open }, look) => {
  await open('/club-manager');
  await sees(page, 'Hilltop Athletics');
  await look('my clubs');
  await tap(page, 'Options for Hilltop Athletics');
  await menuStands(page);
  await look('options of a club');
  await tap(page, 'Log out');
  await page.getByRole('alertdialog').waitFor();
  await look('question before a logout');
  await tap(page, 'Cancel');
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });

  await tap(page, 'Options for FC Riverside');
  await tap(page, 'Information about the club');
  await sees(page, 'Max Hartley');
  await dialogStands(page);
  await look('information about a club');
  await tap(page, "Show club's QR code");
  await page.locator('qor-image-overlay-content img').waitFor();
  await look('code of a club');
});

walk('the club on an iPhone', { signedIn: 'ann', iphone: true }, async ({ page, open }, look) => {
  await open();
  for (const tab of ['Dashboard', 'Walls', 'Events', 'Inbox', 'Emily']) {
    await page.getByRole('tab', { name: tab }).click();
    await page.locator(`ion-tab-button.tab-selected:has-text("${tab}")`).waitFor();
    await look(tab);
  }
  await page.getByRole('tab', { name: 'Emily' }).dblclick();
  await sees(page, 'Novak Oliver');
  await dialogStands(page);
  await look('other members');
});

walk("an administrator's choice of a member", { signedIn: 'max' }, async ({ page, open }, look) => {
  await open();
  await page.getByRole('tab').last().dblclick();
  await page.getByLabel('Member ID').waitFor();
  await dialogStands(page);
  await look('any member');
});

walk(
  'the choice of a member',
  { signedIn: { person: 'ann', memberId: null } },
  async ({ page, gateway, open }, look) => {
    await open();
    await sees(page, 'Novak Oliver');
    await look('members');
    gateway.put('users', 7, { member_ids: [] });
    await open();
    await sees(page, "There's nothing here");
    await look('no members');
  },
);

walk('an invitation', {}, async ({ page, gateway, open }, look) => {
  await open(invitation(gateway, 'WELCOME', '9999'));
  await sees(page, 'Enter the correct PIN code from the e-mail.');
  await look('PIN');
  await page.getByLabel('PIN code').fill('0123');
  await tap(page, 'Continue');
  await sees(page, 'User account');
  await tap(page, "I'm the member");
  await look('whose account');
  await tap(page, 'Continue');
  await page.getByLabel('First name').waitFor();
  await tap(page, 'Submit');
  await look('new account with mistakes');
  await open(invitation(gateway, 'ABC123', '0042'));
  await tap(page, 'Continue');
  await sees(page, 'User already exists');
  await look('known account');
  await open(invitation(gateway, 'USED', '2222'));
  await sees(page, 'The invitation has already been used');
  await look('used invitation');
});

walk('pages about trouble', { signedIn: 'bob' }, async ({ page, gateway, open }, look) => {
  const pages = ['/errors/bad-server-error', '/errors/not-implemented', '/errors/app-initialization'];
  const pagesInClub = ['/in-club/not-found', '/in-club/server-error', '/in-club/maintenance'];
  for (const address of [...pages, ...pagesInClub]) {
    await open(address);
    await page.locator('qor-result-page').getByRole('button').first().waitFor();
    await look(address);
  }
  gateway.answer({ path: 'mobile-apps/current', status: 400, body: { message: 'Back at noon' }, times: 9 });
  await open();
  await sees(page, 'Back at noon');
  await look('failed start');
  gateway.recover();
  await open('/errors/maintenance');
  await page.locator('qor-result-page').getByRole('button').first().waitFor();
  await look('maintenance');
});

/** As the short link of the e-mail opens it. */
function invitation(gateway: DemoGateway, token: string, pin: string): string {
  const { id, uuid } = gateway.club();
  return `/invitation/${token}?${new URLSearchParams({ pin, clubId: String(id), clubUUID: uuid })}`;
}
