import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { putEvent } from '../events/put-event.ts';
import { eventually, journey, openTab, sees, visible } from '../lib/journey.ts';
import { button, dialog, dialogStands, tap } from '../lib/steps.ts';

const TRAINING = 1;
const OF_OLIVER = [3];

const tabOf = (page: Page, name: string): Locator => page.getByRole('tab', { name });
const row = (page: Page, event: string): Locator =>
  page.locator('qor-event-item').filter({ hasText: event, visible: true }).first();
const chooser = (page: Page, event: string): Locator =>
  row(page, event).locator('qor-event-attendance-chooser').getByRole('button');

async function answer(page: Page, event: string, choice: string): Promise<void> {
  await chooser(page, event).click();
  await page.getByRole('radio', { name: choice, exact: true }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
}

const isAnswered = (page: Page, event: string, choice: RegExp): Promise<void> =>
  eventually(async () => assert.match((await chooser(page, event).getAttribute('aria-label')) ?? '', choice));

journey('a mother of two gets through her week', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  putEvent(gateway, 9001, { name: 'Sprints for girls', event_type_id: TRAINING });
  putEvent(gateway, 9002, { name: 'Ball school', event_type_id: TRAINING, team_ids: OF_OLIVER });
  await open();
  await sees(page, '177 £');
  await answer(page, 'Sprints for girls', 'Coming');
  await isAnswered(page, 'Sprints for girls', /Coming/);
  await row(page, 'Sprints for girls').locator('qor-event-tags').getByText('1', { exact: true }).waitFor();

  await openTab(page, 'Emily');
  await visible(page, /^Payments$/).tap();
  await visible(page, 'Membership, spring term').tap();
  await tap(page, 'Pay now');
  await tap(page, 'From account');
  await sees(page, /Camp savings/);
  await dialogStands(page);
  await dialog(page).getByLabel('Amount').fill('10');
  await tap(page, 'Confirm');
  await dialog(page).waitFor({ state: 'detached' });
  await openTab(page, 'Dashboard');
  await sees(page, '167 £');

  await visible(page, 'Under 13 girls').tap();
  await page.locator('ion-fab-button').last().tap();
  const post = page.locator('qor-post-form');
  await post.locator('[contenteditable=true]').first().fill('Who can take Emily home on Tuesday?');
  await tap(page, 'Create');
  await post.waitFor({ state: 'detached' });
  await sees(page, 'Who can take Emily home on Tuesday?');

  await openTab(page, 'Dashboard');
  await page.locator('qor-checkup-tile').tap();
  await tap(page, 'New check-up');
  await dialogStands(page);
  await tap(page, 'Upload file');
  const [files] = await Promise.all([page.waitForEvent('filechooser'), visible(page, 'Choose from files').tap()]);
  await files.setFiles({ name: 'certificate.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  await page.getByRole('combobox', { name: 'Check-up date' }).click();
  await page.locator('ion-datetime.datetime-ready').waitFor();
  await page.getByRole('button', { name: /^Today/ }).dispatchEvent('click');
  await tap(page, 'OK');
  await button(page, 'Confirm').click();
  await sees(page, 'waiting for approval');
  await openTab(page, 'Dashboard');
  await page.locator('qor-checkup-tile').getByText('waiting').waitFor();

  await tabOf(page, 'Emily').dblclick();
  await visible(page, 'Novak Oliver').tap();
  await tabOf(page, 'Oliver').waitFor();
  await answer(page, 'Ball school', 'Ill');
  await dialogStands(page);
  await dialog(page).getByRole('textbox').fill('Fever since Monday');
  await tap(page, 'Confirm');
  await dialog(page).waitFor({ state: 'detached' });
  await isAnswered(page, 'Ball school', /Ill/);

  const answers = gateway.requests({ method: 'POST', path: 'event-attendances' }).map(({ body }) => body);
  assert.deepEqual(answers, [
    { event_id: 9001, attendance_type_id: 1, attendance_note: null },
    { event_id: 9002, attendance_type_id: 3, attendance_note: 'Fever since Monday' },
  ]);
});
