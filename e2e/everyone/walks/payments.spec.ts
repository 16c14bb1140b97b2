import type { Page } from 'playwright-core';
import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, closeMenu, dialogStands, menuStands } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

const PAYMENTS = '/in-club/profile-settings/payments';

const tap = (page: Page, text: string): Promise<void> => visible(page, text).click();

async function pay(page: Page, method: string): Promise<void> {
  await tap(page, 'Pay now');
  await menuStands(page);
  await tap(page, method);
}

walk('what is to be paid', { signedIn: 'ann' }, async ({ page, gateway, open }, look) => {
  await open(PAYMENTS);
  await sees(page, '3 days overdue');
  await look('payments');
  await open(`${PAYMENTS}/51`);
  await sees(page, 'Pay now');
  await look('payment in installments');
  await tap(page, 'Payment schedule');
  await sees(page, '25 £');
  await look('installments');
  await closeDialog(page);

  await tap(page, 'Pay now');
  await menuStands(page);
  await look('ways to pay');
  await closeMenu(page);
  await pay(page, 'By card');
  await sees(page, 'Accepted payment methods');
  await look('paying by card');
  await closeDialog(page);
  await pay(page, 'By bank transfer');
  await sees(page, 'IBAN');
  await page.getByAltText('QR code').waitFor();
  await look('bank details');
  await closeDialog(page);
  await pay(page, 'From account');
  await sees(page, /Camp savings/);
  await look('paying from an account');
  await closeDialog(page);

  await open(`${PAYMENTS}/52`);
  await tap(page, 'Pay now');
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Cash' }).click();
  await dialogStands(page);
  await look('paying in cash');

  gateway.put('payment-service-requests', 1, { payment_id: 51, amount: 35, status: 0, token: 'x' });
  await open(`${PAYMENTS}/51`);
  await sees(page, /previous attempt/);
  await look('payment with a card page that is still open');
});

walk('what was paid', { signedIn: 'bob' }, async ({ page, open }, look) => {
  await open(`${PAYMENTS}/131`);
  await tap(page, '24 £');
  await sees(page, 'Brothers and sisters');
  await look('discounts');
  await closeDialog(page);
  await page.locator('qor-payment-detail').getByText('216 £').click();
  await sees(page, 'Payments history');
  await sees(page, /Account number/);
  await look('history of a payment');
});

walk('member accounts', { signedIn: 'ann' }, async ({ page, open }, look) => {
  await open('/in-club/profile-settings/member-accounts');
  await sees(page, 'Camp savings');
  await look('accounts');
  await tap(page, 'Camp savings');
  await tap(page, 'More information');
  await sees(page, 'Movement alerts');
  await look('account');
  await tap(page, 'Top up account');
  await sees(page, 'Create payment');
  await look('top-up');
});

walk('what the office does with payments', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open('/gallery/payment-forms');
  await tap(page, 'Edit 51');
  await sees(page, /^3 payments, last one on/);
  await look('payment');
  await tap(page, '3 payments');
  await sees(page, 'Number of payments');
  await look('installments to change');
  await open('/gallery/payment-forms');
  await tap(page, 'Payer 52');
  await sees(page, /^Novak Emily/);
  await look('payer');
  await open('/gallery/payment-forms');
  await tap(page, 'Proof 52');
  await dialogStands(page);
  await look('proof of a payment');
  await closeDialog(page);
  await tap(page, 'Of all accounts');
  await dialogStands(page);
  await look('changes of accounts in a file');
});
