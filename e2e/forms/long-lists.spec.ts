import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey } from '../lib/journey.ts';
import { EventForm } from './event-form.ts';

/** The queries of the lists of countries since the last look. */
function createLog(gateway: DemoGateway): () => string[] {
  let seen = 0;
  return () => {
    const all = gateway.requests({ path: 'countries' }).map(({ query }) => describe(query as Record<string, unknown>));
    return all.slice(seen, (seen = all.length));
  };
}

function describe({ search, page, filters }: Record<string, unknown>): string {
  if (filters) return 'by id';
  return search ? `search ${String(search)}` : `page ${String(page ?? 0)}`;
}

const option = (page: Page, name: string) => page.locator('ion-modal').getByRole('button', { name, exact: true });

journey('a country is searched, found and kept', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  const newRequests = createLog(gateway);
  const form = await EventForm.open(stage, { country_id: 'at' });
  await eventually(async () => assert.equal(await form.value('Country'), 'Austria'));
  newRequests();

  await form.field('Country').click();
  await option(page, 'Belgium').waitFor();
  assert.deepEqual(newRequests(), ['page 0']);

  const search = page.getByPlaceholder('Search');
  await search.pressSequentially('Cz');
  await page.getByText('Type at least 3 characters').or(option(page, 'Belgium')).first().waitFor();
  await page.waitForTimeout(400);
  assert.deepEqual(newRequests(), []);
  await search.pressSequentially('e');
  await option(page, 'Czechia').click();
  assert.deepEqual(newRequests(), ['search Cze']);

  await page.getByRole('dialog').waitFor({ state: 'detached' });
  assert.equal(await form.value('Country'), 'Czechia');
  assert.equal((await form.save())['country_id'], 'cz');
});

journey('a list ends after its last page, and asks for none twice', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  const newRequests = createLog(gateway);
  const form = await EventForm.open(stage);
  await eventually(async () => assert.equal(await form.value('Country'), 'Czechia'));
  newRequests();

  await form.field('Country').click();
  await option(page, 'Belgium').waitFor();
  const end = page.getByText('Nothing more here');
  await eventually(async () => {
    await page.locator('qor-option-chooser ion-item').last().scrollIntoViewIfNeeded();
    assert.equal(await end.count(), 1);
  });
  assert.deepEqual(newRequests(), ['page 0', 'page 1', 'page 2']);

  await page.goBack();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

journey('lost answers break nothing', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  const form = await EventForm.open(stage);
  await eventually(async () => assert.equal(await form.value('Country'), 'Czechia'));

  gateway.answer({ path: 'countries', drop: true, times: 99 });
  await form.field('Country').click();
  await page.getByText("Something's gone wrong").waitFor();
  await page.getByPlaceholder('Search').fill('Slov');
  await page.waitForTimeout(600);
  gateway.recover();
  await page.getByRole('button', { name: 'Try again' }).click();
  await option(page, 'Slovakia').click();
  await eventually(async () => assert.equal(await form.value('Country'), 'Slovakia'));
  assert.equal((await form.save())['country_id'], 'sk');
});

journey('a choice whose record can’t be found yet is never sent half', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  gateway.answer({ path: 'countries', drop: true, times: 99 });
  const form = await EventForm.open(stage, { country_id: 'at' });
  await eventually(async () => assert.equal(await form.value('Country'), '…'));
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Please enter a valid value.').waitFor();
  assert.deepEqual(form.saved(), []);

  gateway.recover();
  await form.field('Country').click();
  await option(page, 'Austria Chosen').waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await eventually(async () => assert.equal(await form.value('Country'), 'Austria'));
  assert.equal((await form.save())['country_id'], 'at');
});

journey('several countries are ticked without moving', { signedIn: 'max' }, async (stage) => {
  const { page } = stage;
  const form = await EventForm.open(stage);
  await form.field('Visitors').click();
  await option(page, 'Belgium').click();
  await option(page, 'Austria').click();
  await option(page, 'Ireland Chosen').click();
  const rows = page.locator('ion-modal ion-item');
  await eventually(async () =>
    assert.deepEqual(
      (await rows.allInnerTexts()).slice(1, 6).map((text) => text.trim()),
      ['United Kingdom', 'Ireland', 'Albania', 'Antigua & Barbuda', 'Argentina'],
    ),
  );
  await form.press('OK');
  assert.equal(await form.value('Visitors'), 'United Kingdom, + 2');
  assert.deepEqual((await form.save())['visitor_ids'], ['gb', 'be', 'at']);

  await form.field('Visitors').click();
  await page.getByText('Cancel selection').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  assert.equal((await form.save())['visitor_ids'], null);
});

journey('a field waits for the name of a record, but not for one that is gone', { signedIn: 'max' }, async (stage) => {
  stage.gateway.answer({ path: 'countries', delay: 500, times: 9 });
  const form = await EventForm.open(stage, { visitor_ids: ['atlantis'] });
  for (const text of ['…', '']) await eventually(async () => assert.equal(await form.value('Visitors'), text));
});
