import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openTool, rowRequests, tool } from '../data-grid/grid.ts';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';

const OVERDUE = { f: ['payment_groups'], o: 'eq', v: { after_maturity: true } };

const choose = (page: Page, entry: string): Promise<void> => page.getByRole('radio', { name: entry }).tap();

const isAskedFor = (gateway: DemoGateway, isFiltered: boolean): Promise<void> =>
  eventually(() => {
    const filters = rowRequests(gateway).at(-1)?.filters ?? [];
    assert.deepEqual(
      filters.filter(({ f }) => f[0] !== 'can'),
      isFiltered ? [OVERDUE] : [],
    );
  });

async function seesFilter(page: Page): Promise<void> {
  await openTool(page, 'Advanced filtering');
  await sees(page, 'overdue');
  await page.getByRole('switch', { checked: true }).waitFor();
}

journey('filters are found again as they were left', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open('/in-club/profile-settings');
  await visible(page, /^Members$/).tap();
  await openTool(page, 'Advanced filtering');
  await visible(page, 'Add filter').tap();
  await visible(page, 'Payments and payment groups').tap();
  await page.getByRole('combobox', { name: 'Due date' }).tap();
  await choose(page, 'overdue');
  await page.getByRole('button', { name: 'OK' }).tap();
  await visible(page, 'Show results').tap();
  await isAskedFor(gateway, true);
  await tool(page, 'Reset filters and fulltext search').waitFor();

  await page.getByRole('button', { name: 'Back' }).tap();
  await sees(page, 'Cancellation reasons');
  await visible(page, /^Members$/).tap();
  await seesFilter(page);
  await visible(page, 'Show results').tap();

  await openTool(page, 'unsaved view');
  await choose(page, 'Save this view');
  await page.getByLabel('Name').fill('Reminders');
  await page.getByRole('button', { name: 'Confirm' }).last().tap();
  await openTool(page, 'Reminders');
  await choose(page, 'Default view');
  await isAskedFor(gateway, false);
  await openTool(page, 'Default view');
  await choose(page, 'Reminders');
  await isAskedFor(gateway, true);

  await page.reload();
  await seesFilter(page);

  // Nobody knows whether there are payment groups, and the filter still applies.
  gateway.answer({ path: 'management/payment-groups', drop: true, times: 99 });
  await page.reload();
  await openTool(page, 'Advanced filtering');
  await sees(page, 'Other filters');
  const before = rowRequests(gateway).length;
  await visible(page, 'Show results').tap();
  await eventually(() => assert(rowRequests(gateway).length > before));
  await isAskedFor(gateway, true);
});

journey('no tool waits for a count, and a late one reaches the open filters', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  gateway.answer({ path: 'management/payment-groups', delay: 25_000 });
  await open('/in-club/profile-settings/management/members');
  await openTool(page, 'Advanced filtering');
  await visible(page, 'Add filter').tap();
  await visible(page, "Member's age").tap();
  await page.getByRole('textbox', { name: 'From' }).fill('10');
  await visible(page, 'Add filter').tap();
  await page.getByText('Payments and payment groups').waitFor({ timeout: 40_000 });
  await visible(page, 'Citizenship').tap();
  await visible(page, 'Show results').tap();
  await eventually(() => assert.deepEqual(rowRequests(gateway).at(-1)?.filters?.[0], { f: ['age'], o: 'gte', v: 10 }));
});

journey('a list of options that is open fills once the line is back', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open('/in-club/profile-settings/management/members');
  await openTool(page, 'Advanced filtering');
  await visible(page, 'Add filter').tap();
  await sees(page, 'Insurance company');
  gateway.answer({ path: 'insurance-companies', drop: true, times: 99 });
  await visible(page, 'Insurance company').tap();
  await page.getByRole('combobox', { name: 'Choose some options' }).tap();
  await page.getByRole('alertdialog').getByText('Loading').waitFor();
  gateway.recover();
  await page.getByRole('checkbox', { name: 'National Health' }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await sees(page, 'National Health');
});
