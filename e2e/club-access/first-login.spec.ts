import assert from 'node:assert/strict';
import { describe } from 'node:test';
import { eventually, journey, sees } from '../lib/journey.ts';
import { dialogStands, tap } from '../lib/steps.ts';
import { logIn, offer, storedClubs, typeAppCode } from './steps.ts';

describe('a fresh phone', () => {
  journey('gets into its club with a code and a password', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    await open();
    await sees(page, 'Your club in your pocket!');
    await tap(page, 'Add my club');
    // The only way opens without a menu, and the sixth digit needs no button.
    await typeAppCode(page, '123456');
    await sees(page, 'FC Riverside');
    assert.match(page.url(), /club-manager$/);
    await logIn(page, 'bob@example.org');
    await page.waitForURL('**/in-club/dashboard');
    await page.getByRole('tab', { name: 'Bob' }).waitFor();

    const [lookUp] = gateway.requests({ path: 'auth/current' });
    assert.match(String(lookUp.headers['club']), /^12\//);
    assert.equal(lookUp.headers['authorization'], undefined);
    const [session, ...others] = gateway.requests({ method: 'POST', path: 'auth/sessions' });
    assert.deepEqual(others, []);
    const password = 'riverside';
    assert.deepEqual(session.body, { email: 'bob@example.org', password, lifespan: 'long', member_id: null });
    assert.doesNotMatch(await storedClubs(page), /eyJ/);

    await page.reload();
    await page.waitForURL('**/in-club/dashboard');
  });

  journey('keeps what was typed through every refusal', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    gateway.answer({ path: 'mobile-app/clubs/999999', status: 404, body: { message: 'No such club' } });
    await open();
    await tap(page, 'Add my club');
    await typeAppCode(page, '999999');
    await sees(page, 'No such club');
    await typeAppCode(page, '123456');
    await sees(page, 'FC Riverside');

    const noToast = () => eventually(async () => assert.equal(await page.locator('ion-toast').count(), 0));
    await noToast();

    const refusals = [
      { status: 401, body: { type: 'InvalidCredentials', message: 'Wrong password' }, shown: 'Wrong password' },
      { status: 404, body: { message: 'No such account' }, shown: 'No such account' },
      { status: 500, body: { message: 'Out of order' }, shown: 'Out of order' },
      { status: 423, body: { type: 'Throttle', message: 'Try again in a minute' }, shown: 'Try again in a minute' },
      { status: 503, body: '<h1>Service Unavailable</h1>', shown: /no answer right now/ },
      { drop: true, shown: /no answer right now/ },
    ];
    for (const { shown, ...answer } of refusals) {
      gateway.answer({ path: 'auth/sessions', times: 99, ...answer });
      await logIn(page, 'bob@example.org');
      await sees(page, shown);
      assert.equal(await page.locator('ion-toast').count(), 1);
      gateway.recover();
      await noToast();
      assert.equal(await page.getByLabel('E-mail').inputValue(), 'bob@example.org');
      assert.equal(await page.getByLabel('Password').inputValue(), 'riverside');
      assert.doesNotMatch(await storedClubs(page), /bob@/);
    }
    await tap(page, 'Log in');
    await page.waitForURL('**/in-club/dashboard');
  });

  journey('takes whole words from the keyboard, and Enter', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    await open();
    await tap(page, 'Add my club');
    await typeAppCode(page, '123456');
    await page.getByLabel('E-mail').click();
    for (const word of ['bob', '@example', '.org']) {
      await page.keyboard.insertText(word);
      await page.waitForTimeout(50);
    }
    await page.getByLabel('Password').click();
    await page.keyboard.type('riverside');
    await page.keyboard.press('Enter');
    await page.waitForURL('**/in-club/dashboard');
  });

  journey('sends a code that is corrected during its look-up', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    gateway.answer({ path: 'mobile-app/clubs/999999', status: 404, delay: 700 });
    await open();
    await tap(page, 'Add my club');
    const asked = page.waitForRequest(/999999/);
    await typeAppCode(page, '999999');
    await asked;
    await typeAppCode(page, '123456');
    await page.locator('qor-login-to-club-form').waitFor();
  });

  journey('loses the net over the code and goes on', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    await open();
    await tap(page, 'Add my club');
    // Browsers try a lost request again.
    for (const trouble of [{ drop: true }, { status: 502, body: '<h1>Bad Gateway</h1>' }]) {
      gateway.answer({ path: 'mobile-app/clubs', times: 99, ...trouble });
      await typeAppCode(page, '');
      await typeAppCode(page, '123456');
      await sees(page, /no answer right now/);
      assert.equal(await page.locator('ion-toast').count(), 1);
      gateway.recover();
      await eventually(async () => assert.equal(await page.locator('ion-toast').count(), 0));
    }
    await tap(page, 'Confirm');
    await sees(page, 'FC Riverside');
  });
});

describe('a one-time code', () => {
  journey('is asked for after the password', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    gateway.put('users', 8, { one_time_code: '654321', has_new_code_app: true });
    await open();
    await tap(page, 'Add my club');
    await typeAppCode(page, '123456');
    await logIn(page, 'bob@example.org');
    const form = page.locator('qor-login-to-club-via-otp-form');
    await form.getByAltText('OTP QR code').waitFor();
    const code = form.getByLabel('One-time password');
    assert.equal(await code.getAttribute('autocomplete'), 'one-time-code');

    // Whoever turns away stays at the password, and is told why.
    await page.locator('ion-modal').last().getByRole('button', { name: 'Close' }).click();
    await sees(page, 'Log-in failed');
    await logIn(page, 'bob@example.org');

    await dialogStands(page);
    const send = async (typed: string) => {
      await code.fill(typed);
      await form.getByRole('button', { name: 'Log in', exact: true }).click();
    };
    await send('111111');
    await form.getByText("This code isn't right.").first().waitFor();
    for (const answer of [{ status: 403 }, { status: 404 }, { status: 423 }, { drop: true }]) {
      await eventually(async () => assert.equal(await page.locator('ion-toast').count(), 0));
      gateway.answer({ path: 'auth/otp', times: 99, ...answer });
      await send('654321');
      await sees(page, 'Log-in failed');
      gateway.recover();
    }
    // The code is taken, and its answer gets lost: what is typed next finishes a login of its own.
    await eventually(async () => assert.equal(await page.locator('ion-toast').count(), 0));
    gateway.answer({ path: 'auth/otp', lose: true, times: 99 });
    await send('654321');
    await sees(page, /no answer right now/);
    gateway.recover();
    await send('654321');
    await page.waitForURL('**/in-club/dashboard');
    const clubs = Object.values(JSON.parse(await storedClubs(page)) as Record<string, { users: object }>);
    assert.deepEqual(
      clubs.map(({ users }) => Object.keys(users)),
      [['8']],
    );
  });
});
