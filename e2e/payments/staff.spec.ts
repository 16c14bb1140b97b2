import assert from 'node:assert/strict';
import { journey, sees, visible } from '../lib/journey.ts';

journey('a payment’s installments change, and only when it is saved', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  const changes = () => gateway.requests({ method: 'PATCH', path: 'payments/51' }).map(({ body }) => body as object);
  const confirm = () => page.getByText('Confirm').filter({ visible: true }).last().click();
  const openForm = async () => {
    await visible(page, 'Edit 51').click();
    await sees(page, /^3 payments, last one on/);
  };

  await open('/gallery/payment-forms');
  await openForm();
  await page.getByLabel('Name').fill('Membership, spring');
  await confirm();
  await page.locator('qor-update-payment-form').waitFor({ state: 'detached' });
  const [{ payment_schedule, ...untouched }] = changes() as [Record<string, unknown>];
  assert.equal(payment_schedule, undefined);
  assert.deepEqual([untouched['payment_schedule_id'], untouched['original_amount']], [1, 85]);

  await openForm();
  await visible(page, /^3 payments/).click();
  await visible(page, 'Number of payments').waitFor();
  await page.getByRole('button', { name: 'More' }).click();
  await confirm();
  await sees(page, 'All the amounts have to have a value specified.');
  await visible(page, 'Calculate individual payments').click();
  await confirm();
  await sees(page, /^4 payments, last one on/);
  assert.equal(changes().length, 1);
  await confirm();
  await page.locator('qor-update-payment-form').waitFor({ state: 'detached' });
  const { payment_schedule: changed } = changes()[1] as { payment_schedule: { schedule: { amount: number }[] } };
  assert.deepEqual(
    changed.schedule.map(({ amount }) => amount),
    [21, 21, 21, 22],
  );
});

journey('somebody else pays', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open('/gallery/payment-forms');
  await visible(page, 'Payer 52').click();
  await sees(page, /^Novak Emily/);
  await page.getByRole('combobox', { name: 'Payer' }).click();
  await page.getByRole('radio', { name: 'External payer' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByLabel("Payer's name").fill('Grandma Novak');
  await page.getByText('Confirm').filter({ visible: true }).last().click();
  await page.locator('qor-update-payment-payer-form').waitFor({ state: 'detached' });
  const [{ body }] = gateway.requests({ method: 'PATCH', path: 'payments/52' });
  assert.deepEqual(body, { member_id: null, payer_name: 'Grandma Novak', payer_email: null });
});
