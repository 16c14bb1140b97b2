import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { field as describe } from '../../gateway/forms/items.ts';
import { chooseFirstDay, field, openForm, press, stored } from '../dynamic-forms/described-form.ts';
import { eventually, journey } from '../lib/journey.ts';

journey('a range that needs one of its ends may have a start alone', { signedIn: 'max' }, async (stage) => {
  const { gateway, page } = stage;
  const items = [describe('range', 'camp', 'Camp', { is_required: true, options: { type: 1 } })];
  await openForm(stage, 'samples/every-field', { items });
  await field(page, 'Camp from').click();
  await chooseFirstDay(page);
  await field(page, 'Camp to').click();
  await page.getByRole('button', { name: 'Clear' }).click();
  await press(page, 'Save');
  const { from, to } = (await stored(gateway)).camp as Record<string, unknown>;
  assert.match(String(from), /-01$/);
  assert.equal(to, null);
});

journey('OK takes the year that the wheel shows', { signedIn: 'max' }, async ({ page, open }) => {
  await open('/gallery/date-controls');
  const year = page.getByRole('combobox', { name: 'Year of birth' }).first();
  await year.click();
  const wheel = page.locator('ion-datetime.datetime-ready ion-picker-column');
  await wheel.waitFor();
  const thisYear = new Date().getFullYear();
  assert.deepEqual(await lastYears(page), [thisYear - 1, thisYear]);
  await page.getByRole('button', { name: 'OK' }).click();
  await eventually(async () => assert.match(await year.innerText(), new RegExp(`${thisYear}$`)));
});

journey(
  'OK leads from months and years to their days, and takes the day that is shown',
  { signedIn: 'max' },
  async (stage) => {
    const { gateway, page } = stage;
    const yesterday = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
    const items = [describe('date', 'born', 'Date of birth', { options: { max_datetime: `${yesterday} 23:59:59` } })];
    await openForm(stage, 'samples/every-field', { items });
    await field(page, 'Date of birth').click();
    const calendar = page.locator('ion-datetime.datetime-ready');
    await calendar.locator('.calendar-month-year-toggle').click();
    assert.equal((await lastYears(page)).at(-1), Number(yesterday.slice(0, 4)));
    await page.getByRole('button', { name: 'OK' }).click();
    await calendar.locator('.calendar-day-active').filter({ visible: true }).first().waitFor();
    await page.getByRole('button', { name: 'OK' }).click();
    await calendar.waitFor({ state: 'hidden' });
    await press(page, 'Save');
    assert.equal((await stored(gateway))['born'], yesterday);
  },
);

const lastYears = async (page: Page): Promise<number[]> =>
  (await page.locator('ion-picker-column-option').allInnerTexts()).slice(-2).map(Number);
