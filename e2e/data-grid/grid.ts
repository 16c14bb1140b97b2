import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { LoggedRequest } from '../../gateway/core/request-log.ts';
import type { DemoGateway } from '../lib/demo-gateway.ts';

/** The gallery's grid of members. */
export const GRID = '/gallery/members-grid';

export const rowRequests = (gateway: DemoGateway): LoggedRequest[] =>
  gateway.requests({ method: 'POST', path: 'data-views/management_members/rows' });

export const lastRowRequest = (gateway: DemoGateway): LoggedRequest =>
  rowRequests(gateway).at(-1) ?? assert.fail('no rows asked for');

export const rows = (page: Page): Locator => page.locator('qor-table ion-reorder-group [role=row]');

/** What the main column says. */
export const names = (page: Page): Promise<string[]> => page.locator('td[data-column=main]').allTextContents();

export const tool = (page: Page, name: string): Locator => page.getByRole('button', { name, exact: true });

/** The tools of a grid are folded away on a phone. */
export async function openTool(page: Page, name: string): Promise<void> {
  const more = tool(page, 'More tools');
  if ((await more.getAttribute('aria-expanded')) === 'false') await more.tap();
  await tool(page, name).tap();
}

export async function search(page: Page, text: string): Promise<void> {
  await page.getByRole('searchbox').fill(text);
  await page.keyboard.press('Enter');
}
