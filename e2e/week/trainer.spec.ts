import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { choose, chooseFromMenu, dayInDays, field, pickDay } from '../events/event-form.ts';
import { inHours, putEvent } from '../events/put-event.ts';
import { journey, openTab, sees, visible } from '../lib/journey.ts';
import { dialog, dialogStands, tab, tap } from '../lib/steps.ts';

const TRAINING = 1;

/** The row on the page of events; the dashboard, which may still be in sight, has a button of that name. */
const allEvents = (page: Page): Locator => page.locator('ion-item', { hasText: 'All events' });
const row = (page: Page, event: string): Locator =>
  page.locator('qor-event-item').filter({ hasText: event, visible: true }).first();
const answerTo = (page: Page, event: string): Locator =>
  row(page, event).locator('qor-event-attendance-chooser').getByRole('button');
const comment = (page: Page, text: string): Locator =>
  page.locator('qor-single-comment').filter({ hasText: text, visible: true }).last();

async function pick(page: Page, button: Locator, answer: string): Promise<void> {
  await button.click();
  await page.getByRole('radio', { name: answer, exact: true }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
}

journey('a trainer gets through his week, and the mothers know', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open, phoneOf } = stage;
  putEvent(gateway, 9001, {
    name: 'Sprints',
    event_type_id: TRAINING,
    range: { from: inHours(-1), to: inHours(1) },
  });
  await open();
  const ann = await phoneOf('ann');
  await sees(ann, 'Upcoming events');

  // A month of trainings in one form.
  await openTab(page, 'Events');
  await visible(page, 'New event').tap();
  await choose(page, 'Event type', 'Training');
  await field(page, 'Name').fill('Ball school');
  await pickDay(page, 'Starts', dayInDays(1));
  await choose(page, 'Place', 'Riverside Ground');
  await tap(page, 'Recurring event');
  await pickDay(page, 'Until', dayInDays(30));
  await tap(page, 'Notify members about new event');
  await tap(page, 'Create');
  await visible(page, 'Under 13 girls').tap();
  await tap(page, 'OK');
  await tap(page, 'Create');
  await dialog(page).waitFor({ state: 'detached' });
  const [{ body, status }] = gateway.requests({ method: 'POST', path: 'management/events' });
  assert.deepEqual([status, (body as { period_type: string }).period_type], [201, 'every_week']);
  await pick(ann, answerTo(ann, 'Ball school'), 'Coming');

  // The sheet of those who are on the pitch.
  await allEvents(page).tap();
  await row(page, 'Sprints').tap();
  await tab(page, 'Attendance').tap();
  await tap(page, 'Manage attendance');
  await sees(page, /^Save attendance/);
  await dialogStands(page);
  await pick(page, page.getByRole('button', { name: /^Novak Emily: / }), 'Coming late');
  await page.getByRole('button', { name: /^Save attendance/ }).tap();
  await dialog(page).waitFor({ state: 'detached' });
  await openTab(ann, 'Events');
  await allEvents(ann).tap();
  await row(ann, 'Sprints').tap();
  await sees(ann, 'Coming late');

  // It rains: the first of the trainings is off, and everybody is told why.
  await openTab(page, 'Events');
  await allEvents(page).tap();
  await row(page, 'Ball school').tap();
  await chooseFromMenu(page, 'Cancel');
  await choose(page, 'Canceled reason', 'Weather');
  await field(page, 'Note').fill('The pitch is a pond');
  await visible(page, 'Notify members about the change').tap();
  await tap(page, 'Confirm');
  await tap(page, 'OK');
  await sees(page, 'Event canceled');
  await openTab(ann, 'Dashboard');
  await row(ann, 'Ball school').getByText('Event canceled', { exact: true }).waitFor();
  await row(ann, 'Ball school').tap();
  await sees(ann, 'Canceled event - Weather');
  await sees(ann, 'Note: The pitch is a pond');

  // A quarrel on the wall, before it gets worse.
  await openTab(ann, 'Walls');
  await visible(ann, 'Under 13 girls').tap();
  await visible(ann, /green water bottle/).tap();
  await tab(ann, 'Comments').tap();
  await ann.locator('qor-reply [contenteditable=true]').last().fill('Chloe has it. She always takes things!');
  await tap(ann, 'Comment');
  await comment(ann, 'Chloe has it').waitFor();
  await openTab(page, 'Walls');
  await visible(page, 'Under 13 girls').tap();
  await visible(page, /green water bottle/).tap();
  await tab(page, 'Comments').tap();
  const quarrel = comment(page, 'Chloe has it');
  await quarrel.getByText('Reply').tap();
  await quarrel.locator('[contenteditable=true]:focus').fill('She found it for you. Let’s talk on Tuesday.');
  await quarrel.getByRole('button', { name: 'Reply', exact: true }).last().tap();
  await quarrel.getByText('1 reply').waitFor();
  await tab(ann, 'Post').tap();
  await tab(ann, 'Comments').tap();
  await comment(ann, 'Chloe has it').getByText('1 reply').tap();
  await sees(ann, 'She found it for you. Let’s talk on Tuesday.');
});
