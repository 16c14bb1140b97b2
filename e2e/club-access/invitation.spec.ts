import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees } from '../lib/journey.ts';
import { tap } from '../lib/steps.ts';
import { storedClubs } from './steps.ts';

const ENDPOINT = 'auth/unlocked-member-invitations';

/** As the short link of the e-mail opens it. */
function linkTo(gateway: DemoGateway, token: string, pin = ''): string {
  const { id, uuid } = gateway.club();
  return `/invitation/${token}?${new URLSearchParams({ pin, clubId: String(id), clubUUID: uuid })}`;
}

const fill = (page: Page, label: string, text: string): Promise<void> =>
  page.getByLabel(label, { exact: true }).fill(text);

describe('an invitation', () => {
  journey('makes an account for the parent of a child of 14', {}, async ({ page, gateway, open }) => {
    await open(linkTo(gateway, 'WELCOME', '0123'));
    await sees(page, 'User account');
    const warning = page.getByText(/Because you are under 18 years of age/);
    assert.equal(await warning.count(), 0);
    await tap(page, "I'm the member");
    await warning.waitFor();
    await tap(page, "I'm the member's representative");
    await tap(page, 'Continue');

    await sees(page, 'User account of representative');
    assert.equal(await page.getByLabel('First name').inputValue(), '');
    await fill(page, 'First name', 'Petra');
    await fill(page, 'Last name', 'Young');
    await fill(page, 'Password', 'riverside');
    await fill(page, 'Password confirmation', 'riverbed');
    await tap(page, 'Submit');
    assert.equal(gateway.requests({ method: 'PUT', path: ENDPOINT }).length, 0);
    await fill(page, 'Password confirmation', 'riverside');
    await tap(page, 'Submit');
    await page.waitForURL('**/in-club/**');

    const [unlocked, verified, consumed] = gateway.requests({ path: ENDPOINT });
    assert.deepEqual(unlocked.body, { token: 'WELCOME', pin_code: '0123' });
    assert.match(String(unlocked.headers['club']), /^12\//);
    const validation = { token: 'WELCOME', pin_code: '0123', type: 'representative', email: 'new.parent@example.org' };
    assert.deepEqual(verified.body, validation);
    const account = {
      first_name: 'Petra',
      last_name: 'Young',
      password: 'riverside',
      password_confirmation: 'riverside',
    };
    assert.deepEqual(consumed.body, { ...validation, ...account });
    const [session] = gateway.requests({ method: 'POST', path: 'auth/sessions' });
    assert.ok((session.body as { member_id: number }).member_id);
  });

  journey('keeps the PIN of its link when there is no answer', {}, async ({ page, gateway, open }) => {
    gateway.answer({ method: 'POST', path: ENDPOINT, drop: true, times: 3 });
    await open(linkTo(gateway, 'WELCOME', '0123'));
    await sees(page, 'PIN code');
    gateway.recover();
    await tap(page, 'Continue');
    await sees(page, 'User account');
  });

  journey('has made an account although its answer got lost', {}, async ({ page, gateway, open }) => {
    await open(linkTo(gateway, 'WELCOME', '0123'));
    await tap(page, 'Continue');
    await fill(page, 'First name', 'Petra');
    await fill(page, 'Last name', 'Young');
    await fill(page, 'Password', 'riverside');
    await fill(page, 'Password confirmation', 'riverside');
    gateway.answer({ method: 'PUT', path: ENDPOINT, lose: true });
    await tap(page, 'Submit');
    await page.waitForURL('**/in-club/**');
  });

  journey('takes another PIN after a wrong one', {}, async ({ page, gateway, open }) => {
    await open(linkTo(gateway, 'WELCOME', '9999'));
    await sees(page, 'Enter the correct PIN code from the e-mail.');
    await fill(page, 'PIN code', '0123');
    await tap(page, 'Continue');
    await sees(page, 'User account');
  });

  journey('that has expired can be renewed', {}, async ({ page, gateway, open }) => {
    gateway.answer({ path: ENDPOINT, status: 498, body: { message: 'Too late by two days' } });
    await open(linkTo(gateway, 'LATE', '1111'));
    await sees(page, 'Too late by two days');
    await tap(page, 'Request renewal');
    await sees(page, 'Request sent');
    await tap(page, 'Start page');
    await page.waitForURL('**/club-manager');
    await sees(page, 'FC Riverside');
  });

  const dead = {
    'has been used': { token: 'USED', pin: '2222', shown: 'The invitation has already been used' },
    'has been cancelled': { token: 'GONE', pin: '3333', shown: 'The invitation is no longer valid' },
  };
  for (const [fate, { token, pin, shown }] of Object.entries(dead)) {
    journey(`that ${fate} says so`, {}, async ({ page, gateway, open }) => {
      await open(linkTo(gateway, token, pin));
      await sees(page, shown);
    });
  }

  journey('joins an account that asks for a one-time code', {}, async ({ page, gateway, open }) => {
    gateway.put('users', 8, { one_time_code: '123456' });
    // Some invitations know a first name only.
    gateway.put('invitations', 2, { member_representative: { first_name: 'Bob', last_name: null } });
    await open(linkTo(gateway, 'ABC123', '0042'));
    await tap(page, 'Continue');
    await sees(page, 'User already exists');
    await fill(page, 'Password', 'wrong');
    await tap(page, 'Submit');
    await sees(page, 'The password isn’t right.');
    await eventually(async () => assert.equal(await page.locator('ion-toast').count(), 1));
    await fill(page, 'Password', 'riverside');
    await tap(page, 'Submit');
    // The code can be typed at the login only.
    await page.waitForURL('**/club-manager');
    await sees(page, 'Clubs without active registration');
  });

  journey('can be taken up again after a moment offline', {}, async ({ page, gateway, open }) => {
    gateway.answer({ path: '/api/v2/clubs/', drop: true, times: 99 });
    await open(linkTo(gateway, 'WELCOME', '0123'));
    await sees(page, "Something's gone wrong");
    await eventually(async () => assert.equal(await page.locator('ion-toast').count(), 0));
    gateway.recover();
    await tap(page, 'Try again');
    await sees(page, 'User account');
    assert.match(await storedClubs(page), /FC Riverside/);

    gateway.answer({ path: ENDPOINT, drop: true, times: 99 });
    await tap(page, 'Continue');
    await sees(page, /no answer right now/);
    await page.waitForTimeout(300);
    assert.equal(await page.locator('ion-toast').count(), 1);
  });
});
