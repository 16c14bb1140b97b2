import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { Item } from '../../gateway/forms/items.ts';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { type Stage, eventually } from '../lib/journey.ts';

export type Sent = Record<string, unknown>;

export interface Description {
  items?: Item[];
  [setting: string]: unknown;
}

/** Any of the demo gateway's forms, described anew; it keeps what belongs to it otherwise. */
export async function openForm(
  { gateway, open, page }: Stage,
  id: string,
  { items, ...settings }: Description = {},
): Promise<void> {
  gateway.put('forms', id, { ...(items && { items }), ...settings });
  await open(`/gallery/every-field?form=${id}`);
  await page.locator('qor-dynamic-form').waitFor();
}

export const field = (page: Page, label: string): Locator =>
  page.locator('qor-dynamic-form').last().getByLabel(label, { exact: true }).filter({ visible: true });

/** Sends the form with the button at its end. */
export const press = (page: Page, name: string): Promise<void> =>
  page.locator('qor-dynamic-form-page').getByRole('button', { name, exact: true }).last().click();

/** The data that the gateway has received with an action, oldest first. */
export const sent = (gateway: DemoGateway, action: 'store_data' | 'update_form_fields' | 'validate'): Sent[] =>
  gateway
    .requests({ path: 'forms/' })
    .map(({ body }) => body as { action?: string; data: Sent } | undefined)
    .filter((body) => body?.action === action)
    .map((body) => body?.data ?? {});

/** Waits for the only form that is stored. */
export async function stored(gateway: DemoGateway): Promise<Sent> {
  await eventually(() => assert.equal(sent(gateway, 'store_data').length, 1));
  return sent(gateway, 'store_data')[0];
}

/** Chooses in the sheet that a select opens. */
export async function choose(page: Page, label: string, option: string, index = 0): Promise<void> {
  await field(page, label).nth(index).click();
  const sheet = page.locator('ion-alert');
  await sheet.getByText(option, { exact: true }).click();
  await sheet.getByRole('button', { name: 'OK' }).click();
  await sheet.waitFor({ state: 'detached' });
}

/** Chooses the first possible day of the month that a calendar shows; the months beside it stand ready, too. */
export async function chooseFirstDay(page: Page): Promise<void> {
  const month = page.locator('ion-datetime .calendar-month').nth(1);
  await month.locator('.calendar-day:not([disabled])').first().click();
  await page.getByRole('button', { name: 'OK' }).click();
}
