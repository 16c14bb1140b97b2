import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { HILLTOP } from '../lib/demo-gateway.ts';
import { type Stage, eventually, journey, sees } from '../lib/journey.ts';
import { button, tap } from '../lib/steps.ts';
import { offer, typeAppCode } from '../club-access/steps.ts';
import { chooseFirstDay, field } from './described-form.ts';

async function openRegistration({ gateway, open, page }: Stage): Promise<void> {
  offer(gateway, 3);
  await open();
  await tap(page, 'Add my club');
  await typeAppCode(page, '345678');
  // The dialog stands, also when its form can't be had at first.
  gateway.answer({ method: 'GET', path: 'auth/member_registration', status: 500 });
  await page.getByText('New registration').last().click();
  await tap(page, 'Try again');
  await field(page, 'First name').waitFor();
}

async function fillIn(page: Page): Promise<void> {
  await field(page, 'First name').fill('Emily');
  await field(page, 'Last name').fill('Hartley');
  await field(page, 'Date of birth').click();
  await chooseFirstDay(page);
  await field(page, 'E-mail').fill('emily@example.org');
  await field(page, 'Phone').fill('7700900123');
  await page.getByRole('button', { name: /Personal data/ }).click();
  await tap(page, 'I agree with the aforementioned');
  await button(page, 'I agree with the aforementioned').waitFor({ state: 'detached' });
}

journey('somebody without a login registers', {}, async (stage) => {
  const { gateway, page } = stage;
  await openRegistration(stage);
  await page.evaluate(() => Object.assign(window, { isSamePage: true }));
  await fillIn(page);
  await page.locator('qor-close-dialog-icon').last().click();
  await sees(page, 'Are you sure to leave the page?');
  await tap(page, 'Cancel');
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  await tap(page, 'Send registration');
  await sees(page, 'Registration sent');
  assert.equal(await page.evaluate(() => 'isSamePage' in window), true);

  const [{ body }] = gateway.requests({ method: 'POST', path: 'auth/member_registration' });
  const { captcha, data } = body as { captcha: string; data: Record<string, unknown> };
  assert.equal(captcha, 'person-auth/member_registration');
  assert.deepEqual([data.first_name, data.phone_number, data.consent], ['Emily', '(+44)7700900123', 1]);
  const asked = gateway.requests({ path: /forms|enums|dial-codes|consents/ });
  assert.ok(asked.length >= 4);
  for (const { path, headers } of asked) {
    assert.match(String(headers.club), new RegExp(`^${HILLTOP}/`), path);
    assert.equal(headers.authorization, undefined);
  }
});

journey('a registration whose answer got lost is sent again only when somebody wants it', {}, async (stage) => {
  const { gateway, page } = stage;
  const sent = { method: 'POST', path: 'auth/member_registration', sent: 'store_data' };
  const attempts = (): number => gateway.requests({ method: 'POST', path: 'auth/member_registration' }).length;
  await openRegistration(stage);
  await fillIn(page);
  // Who was turned away isn't asked about it.
  gateway.answer({ ...sent, status: 429, body: { message: 'Too many at once.' } });
  await tap(page, 'Send registration');
  await sees(page, 'Too many at once.');
  // Browsers try a lost request again.
  gateway.answer({ ...sent, lose: true, times: 9 });
  await tap(page, 'Send registration');
  // The notice lies over the way out, and goes at a tap.
  await page
    .locator('ion-toast')
    .getByText(/no answer right now/)
    .tap();
  const count = attempts();
  gateway.recover();
  await tap(page, 'Send registration');
  await sees(page, 'Send it once more?');
  await tap(page, 'Cancel');
  assert.equal(attempts(), count);

  gateway.answer({ ...sent, delay: 3000 });
  await tap(page, 'Send registration');
  const isUnderWay = page.waitForRequest((request) => !!request.postData()?.includes('store_data'));
  await tap(page, 'OK');
  await isUnderWay;
  await page.locator('qor-close-dialog-icon').last().click();
  await sees(page, 'Are you sure to leave the page?');
  await tap(page, 'OK');
  await page.locator('ion-toast').getByText('Registration sent').waitFor();
});

for (const [event, path] of [
  ['is out of reach', 'captcha.js'],
  ['refuses a token', 'captcha-tokens'],
]) {
  journey(`the bot protection ${event}`, {}, async (stage) => {
    const { gateway, page } = stage;
    gateway.answer({ path, status: 502, times: 9 });
    await openRegistration(stage);
    await fillIn(page);
    await tap(page, 'Send registration');
    await eventually(() => {
      const [request] = gateway.requests({ method: 'POST', path: 'auth/member_registration' });
      assert.ok(request);
      assert.equal('captcha' in (request.body as object), false);
    });
    await sees(page, 'Registration sent');
  });
}
