import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { dayFromToday } from '../../gateway/core/dates.ts';
import { eventually } from '../lib/journey.ts';
import { dialogStands, tap } from '../lib/steps.ts';

/** So many days from now, as a calendar names it: "Monday, January 4". */
export const dayInDays = (days: number): string =>
  new Intl.DateTimeFormat('en', { weekday: 'long', month: 'long', day: 'numeric' }).format(
    new Date(`${dayFromToday(days)} 12:00`),
  );

export const field = (page: Page, label: string): Locator =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).last();

export async function choose(page: Page, label: string, option: string): Promise<void> {
  await field(page, label).click();
  await page.getByText('Choose option', { exact: true }).waitFor();
  await dialogStands(page);
  await page.locator('ion-modal ion-item').filter({ hasText: option, visible: true }).first().click();
  await page.getByText('Choose option', { exact: true }).waitFor({ state: 'detached' });
}

/** Takes a day from the calendar of a field. It may lie in a later month than the one that opens. */
export async function pickDay(page: Page, label: string, day: string): Promise<void> {
  await field(page, label).click();
  const calendar = page.locator('ion-datetime.datetime-ready');
  const month = calendar.locator('.calendar-month-year');
  const [, wanted] = day.split(' ');
  for (let shown = await month.innerText(); !shown.startsWith(wanted); shown = await month.innerText()) {
    await calendar.getByRole('button', { name: 'Next month' }).click();
    await eventually(async () => assert.notEqual(await month.innerText(), shown));
  }
  // A click would scroll the day into view first, which turns the pages of the calendar.
  await page.getByRole('button', { name: day, exact: true }).dispatchEvent('click');
  await tap(page, 'OK');
  await page.locator('ion-datetime').waitFor({ state: 'detached' });
}

/** Takes something from the menu of an event's page. */
export async function chooseFromMenu(page: Page, item: string): Promise<void> {
  await page.getByRole('button', { name: 'Options', exact: true }).filter({ visible: true }).click();
  await page.getByRole('button', { name: item, exact: true }).last().click();
}
