import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';

const PAYMENTS = '/in-club/profile-settings/payments';
/** Of 120 pounds 60 are paid. */
const MEMBERSHIP = `${PAYMENTS}/58`;

const tap = (page: Page, text: string | RegExp) => visible(page, text).click();
const isGone = (page: Page, text: string | RegExp) => visible(page, text).waitFor({ state: 'hidden' });

async function choose(page: Page, method: string): Promise<void> {
  await tap(page, 'Pay now');
  await tap(page, method);
}

const balances = (gateway: DemoGateway) => gateway.requests({ path: 'analytics/member-accounts' }).length;
const accountPayments = (gateway: DemoGateway) =>
  gateway.requests({ method: 'POST', path: 'payments/58/payment-transactions' });

journey('an answer that gets lost takes the money once', { signedIn: 'bob' }, async ({ page, gateway, open }) => {
  await open(MEMBERSHIP);
  await choose(page, 'From account');
  await sees(page, 'Camp savings (50 £)');
  gateway.answer({ method: 'POST', path: 'payments/58/payment-transactions', lose: true });
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  await sees(page, '110 £ out of total 120 £');
  console.log(accountPayments(gateway).map(({ status }) => status));
  await tap(page, 'Pay now');
  await sees(page, 'By card');
  await isGone(page, 'From account');
});
