import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { button, dialog, tap } from '../lib/steps.ts';

const chooseFor = async (page: Page, reason: string, action: string): Promise<void> => {
  await page.getByRole('row').filter({ hasText: reason }).getByRole('button').click();
  await page.getByText(action, { exact: true }).last().click();
};
const closed = (page: Page): Promise<void> =>
  page.locator('qor-event-cancellation-type-form').waitFor({ state: 'detached' });

journey('why events are cancelled', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  const changes = () =>
    gateway
      .requests({ path: 'event-cancellation-types' })
      .filter(({ method, status }) => method !== 'GET' && status)
      .map(({ method, path, body }) => [method, path.split('/').at(-1), body]);

  await open('/in-club/profile-settings');
  await visible(page, 'Cancellation reasons').click();
  await sees(page, 'Coach is ill');

  await tap(page, 'Create');
  const name = dialog(page).getByLabel('Name');
  await name.waitFor();
  await tap(page, 'Confirm');
  await sees(page, /required/i);
  assert.deepEqual(changes(), []);
  await name.fill('Heat');
  await dialog(page).getByRole('combobox', { name: 'Note' }).click();
  await page.getByRole('radio', { name: 'Required note' }).click();
  await tap(page, 'OK');
  gateway.answer({ method: 'POST', path: 'event-cancellation-types', drop: true, times: 9 });
  await tap(page, 'Confirm');
  await sees(page, "This didn't go right");
  gateway.recover();
  assert.equal(await name.inputValue(), 'Heat', 'a lost connection costs nothing that was typed');

  await tap(page, 'Confirm');
  await closed(page);
  await sees(page, 'Heat');

  // The list of the next load is lost; the one after is right again.
  await chooseFor(page, 'No opponent', 'Edit');
  await name.fill('Nobody to play against');
  gateway.answer({ method: 'GET', path: 'event-cancellation-types', status: 500, body: {} });
  await tap(page, 'Confirm');
  await closed(page);

  await chooseFor(page, 'Heat', 'Delete');
  await sees(page, /Are you sure to delete "Heat"/);
  await tap(page, 'Cancel');
  await button(page, 'OK').waitFor({ state: 'detached' });
  await chooseFor(page, 'Heat', 'Delete');
  await tap(page, 'OK');
  await eventually(async () => assert.equal(await page.getByText('Heat', { exact: true }).count(), 0));
  await sees(page, 'Nobody to play against');

  assert.deepEqual(changes(), [
    ['POST', 'event-cancellation-types', { label: 'Heat', note_type: 2, position: null, pay_place_booking_fee: false }],
    ['PATCH', '2', { label: 'Nobody to play against', note_type: 0, position: 1 }],
    ['DELETE', '5', null],
  ]);
});
