import assert from 'node:assert/strict';
import type { Browser, Page } from 'playwright-core';
import { openTool, rows, search } from '../data-grid/grid.ts';
import { inHours } from '../events/put-event.ts';
import { eventually, journey, openTab, sees, visible } from '../lib/journey.ts';
import { openPhone } from '../lib/phone.ts';
import { type Person, storeLogins } from '../lib/sign-in.ts';
import { tap } from '../lib/steps.ts';
import { ask } from '../lib/wire.ts';

async function tickBothPages(page: Page, count: number): Promise<void> {
  const wholePage = page.getByRole('checkbox', { name: 'Select the whole page' });
  await wholePage.tap();
  await sees(page, /Bulk actions\s+\(25\)/);
  await page.getByRole('button', { name: 'Next page' }).tap();
  await eventually(async () => assert.equal(await rows(page).count(), count - 25));
  await wholePage.tap();
}

journey('a manager gets through his week', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  const takePhoneOf = async (person: Person): Promise<Page> => {
    const phone = await openPhone(page.context().browser() as Browser);
    await storeLogins(phone, gateway, [{ person }]);
    await phone.goto(`${gateway.url}/in-club/inbox/mailing`);
    return phone;
  };

  await open();
  await openTab(page, 'Max');
  await visible(page, /^Members$/).tap();
  await openTool(page, 'Advanced filtering');
  await tap(page, 'Add filter');
  await visible(page, "Member's age").tap();
  await page.getByLabel('From').fill('21');
  await page.getByLabel('To', { exact: true }).fill('32');
  // Every day somebody has a birthday.
  const results = visible(page, /^[34]\d results$/);
  await results.waitFor();
  const count = Number.parseInt(await results.innerText());
  await tap(page, 'Show results');
  await tickBothPages(page, count);
  await visible(page, new RegExp(`Bulk actions\\s+\\(${count}\\)`)).tap();
  await page.getByRole('radio', { name: 'Add as e-mail recipients' }).tap();
  await sees(page, new RegExp(`selected members \\(${count}\\)`));
  await page.getByRole('combobox', { name: 'E-mail' }).tap();
  await page.getByRole('radio', { name: /^Kit day/ }).tap();
  await tap(page, 'OK');
  await tap(page, 'Confirm');
  await sees(page, `The bulk action was successfully applied on ${count} entries`);

  // The office sends the letter from its desk.
  const { body } = await ask(gateway, 'GET /demo/records/draft-mails/1');
  const { name: subject, recipient_ids } = body as { name: string; recipient_ids: number[] };
  const content = '<p>Come and try the new shirts on.</p>';
  gateway.put('mailing-messages', 900, { subject, content, recipient_ids, seen_by: [], last_sent_at: inHours(0) });
  const phoneOfBob = await takePhoneOf('bob');
  await sees(phoneOfBob, 'Kit day');
  const phoneOfAnn = await takePhoneOf('ann');
  await sees(phoneOfAnn, 'Summer camp: places are open');
  assert.equal(await phoneOfAnn.getByText('Kit day', { exact: true }).count(), 0);

  await search(page, 'Turner');
  await eventually(async () => assert.equal(await rows(page).count(), 1));
  await rows(page).getByRole('button', { name: 'Actions' }).tap();
  await page.getByRole('radio', { name: 'Deactivate member' }).tap();
  await sees(page, 'Are you sure to deactivate "Turner Bob"?');
  await tap(page, 'OK');
  await eventually(async () => assert.equal(await rows(page).count(), 0));
  await phoneOfBob.reload();
  await sees(phoneOfBob, "You don't have any active members to log in as.");
  await Promise.all([phoneOfAnn, phoneOfBob].map((phone) => phone.context().close()));
});
