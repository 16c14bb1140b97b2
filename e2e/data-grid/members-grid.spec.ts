import assert from 'node:assert/strict';
import { isDeepStrictEqual as isEqual } from 'node:util';
import { focusIs } from '../everyone/keyboard.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { tap } from '../lib/steps.ts';
import { ask } from '../lib/wire.ts';
import { GRID, lastRowRequest, names, openTool, rowRequests, rows, search } from './grid.ts';

journey('a grid shows what the gateway describes', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  gateway.put('data-view-schemas', 'management_members', {
    defaults: { properties: ['full_name', 'external_id', 'birthdate', 'motto', 'gone'], sorts: ['full_name'] },
    properties: [
      {
        id: 'standard',
        label: 'Standard',
        properties: [
          { key: 'full_name', label: 'Name', type: 'String', sortable: true },
          { key: 'birthdate', label: 'Born', type: 'Date', sortable: true },
          { key: 'motto', label: 'Motto', type: 'Multilingual<String>' },
          {
            key: 'external_id',
            label: 'Federation number',
            type: 'String',
            error: { id: 'f', type: 'source', severity: 2, text: 'The federation doesn’t answer.' },
          },
        ],
      },
    ],
  });
  const { body: members } = await ask(gateway, 'GET /demo/records/members');
  for (const { id } of members as { id: number }[]) {
    gateway.put('members', id, { motto: { en: 'Never alone' }, colors: { full_name: 'lilac', birthdate: 'danger' } });
  }
  await open(GRID);
  await sees(page, 'Never alone');
  assert.equal(await rows(page).count(), 25);
  assert.equal(await page.getByRole('img', { name: 'The federation doesn’t answer.' }).count(), 25);
  assert.equal(gateway.requests({ path: 'data-view-schemas' }).length, 1);
  const [{ body, filters }] = rowRequests(gateway);
  assert.deepEqual(body, { properties: ['full_name', 'external_id', 'birthdate', 'motto', 'gone'] });
  assert.deepEqual(filters, [{ f: ['can'], o: 'eq', v: 'read' }]);

  await visible(page, 'Born').tap();
  await page.getByRole('button', { name: 'Next page' }).tap();
  await eventually(() => assert.equal(lastRowRequest(gateway).query['page'], '1'));
  await visible(page, 'Born').tap();
  await eventually(() => assert.equal(lastRowRequest(gateway).query['sort'], '-birthdate,full_name'));
  assert.equal(lastRowRequest(gateway).query['page'], undefined, 'another order begins with the first page');
});

journey('a grid whose description is missing can ask for it again', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  gateway.answer({ path: 'data-view-schemas', status: 200, body: 'null' });
  await open(GRID);
  await tap(page, 'Try again');
  await sees(page, 'Adeyemi Chloe');
});

journey('a filter says how many it finds, and applies when told to', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(GRID);
  await openTool(page, 'Advanced filtering');
  await visible(page, 'Add filter').tap();
  await focusIs(page, 'Creation date');
  await visible(page, 'Member’s age').tap();
  await focusIs(page, 'Member’s age');
  await page.getByRole('textbox', { name: 'From' }).fill('10');
  await page.getByRole('textbox', { name: 'To' }).fill('12');
  await page
    .getByRole('status')
    .filter({ hasText: /^\d+ results$/ })
    .waitFor();
  const found = async (): Promise<string | null> => page.getByRole('status').textContent();
  await eventually(async () => assert(Number.parseInt((await found()) ?? '') < 100));
  const count = Number.parseInt((await found()) ?? '');
  const counting = rowRequests(gateway).filter(({ query }) => query['items_per_page'] === '0');
  assert.deepEqual(counting.at(-1)?.body, { properties: [] });
  assert(counting.length <= 3, 'not one for each key');

  // The number of another filter would be wrong.
  gateway.answer({ path: 'items_per_page=0', drop: true, times: 9 });
  await page.getByRole('textbox', { name: 'From' }).fill('11');
  await page.getByRole('status').waitFor({ state: 'detached' });
  gateway.recover();
  await page.getByRole('textbox', { name: 'From' }).fill('10');
  await eventually(async () => assert.equal(Number.parseInt((await found()) ?? ''), count));

  // As no filter at all it would let everybody through.
  await page.getByRole('textbox', { name: 'To' }).fill('12-14');
  await visible(page, 'Show results').tap();
  await sees(page, 'Please enter a valid value.');
  await page.getByRole('textbox', { name: 'To' }).fill('12');
  await eventually(async () => assert.equal(Number.parseInt((await found()) ?? ''), count));

  await visible(page, 'Show results').tap();
  await sees(page, `${count} results`);
  assert.deepEqual(lastRowRequest(gateway).filters, [
    { f: ['age'], o: 'gte', v: 10 },
    { f: ['age'], o: 'lte', v: 12 },
    { f: ['can'], o: 'eq', v: 'read' },
  ]);

  await page.getByRole('searchbox').fill('Novak');
  await page.keyboard.press('Enter');
  await sees(page, 'You have some filters active');
  await visible(page, 'Search in everything').tap();
  await eventually(() => {
    assert.equal(lastRowRequest(gateway).query['search'], 'Novak');
    assert.deepEqual(lastRowRequest(gateway).filters, [{ f: ['can'], o: 'eq', v: 'read' }]);
  });
});

journey('a lost request never leaves the rows of another query', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(GRID);
  await sees(page, 'Ahmed Aisha');
  gateway.answer({ path: 'search=Baker', drop: true, times: 99 });
  await search(page, 'Baker');
  await sees(page, 'Try again');
  assert.equal(await rows(page).count(), 0);
  await search(page, 'Kaur');
  await eventually(async () => assert((await names(page)).every((name) => name.includes('Kaur'))));

  gateway.answer({ path: 'search=Singh', delay: 2000 });
  await search(page, 'Singh');
  await eventually(() => assert.equal(lastRowRequest(gateway).query['search'], 'Singh'));
  await search(page, 'Ahmed');
  await eventually(async () => assert((await names(page)).some((name) => name.includes('Ahmed'))));
  await page.waitForTimeout(2500);
  assert(
    (await names(page)).every((name) => name.includes('Ahmed')),
    'a late answer changes nothing',
  );
});

journey('rows are checked on several pages and handled at once', { signedIn: 'max' }, async ({ page, open }) => {
  await open(GRID);
  const boxes = rows(page).getByRole('checkbox');
  const actions = page.getByRole('button', { name: /Bulk actions\s+\(3\)/ });
  for (const name of ['Ahmed Aisha', 'Ahmed Sofia'])
    await page
      .getByRole('checkbox', { name: `Select: ${name}` })
      .first()
      .tap();
  await page.getByRole('button', { name: 'Next page' }).tap();
  await eventually(async () => assert.equal(await page.getByRole('checkbox', { checked: true }).count(), 0));
  await boxes.nth(2).tap();
  await actions.tap();
  await page.getByRole('radio', { name: 'Change your mind' }).tap();
  await actions.tap();
  await page.getByRole('radio', { name: 'Say hello' }).tap();
  await sees(page, /^Hello \d+, \d+, \d+$/);
  await eventually(async () => assert.equal(await page.getByRole('checkbox', { checked: true }).count(), 0));
  await actions.waitFor({ state: 'hidden' });
});

journey('columns are chosen, and stay in the order of choosing', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(GRID);
  await openTool(page, 'Displayed columns');
  await page.getByRole('button', { name: 'Remove: Age' }).tap();
  await page.getByRole('combobox', { name: 'Choose columns' }).tap();
  await page.getByRole('checkbox', { name: 'Date of birth' }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await page.getByRole('button', { name: 'Confirm' }).last().tap();
  await eventually(() =>
    assert.deepEqual(lastRowRequest(gateway).body, {
      properties: ['full_name', 'teams', 'contact_email', 'phone_number', 'birthdate'],
    }),
  );
  await page.getByRole('columnheader', { name: 'Date of birth' }).waitFor();
  const cells = rows(page).first().locator('td[data-column=value]:not(.menu)');
  const titles = (): Promise<unknown> =>
    cells.evaluateAll((all) => all.map((cell) => (cell as HTMLElement).dataset['label']));
  await eventually(async () => assert.deepEqual(await titles(), ['Teams', 'E-mail', 'Phone', 'Date of birth']));
});

journey('an export respects what its handler can', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open(GRID);
  await openTool(page, 'Export');
  await page.getByRole('combobox', { name: 'Export type' }).tap();
  await page.getByRole('radio', { name: /Everybody/ }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  await page.getByRole('combobox', { name: 'Export format' }).waitFor({ state: 'detached' });

  gateway.answer({ method: 'POST', path: 'exports/members', status: 429 });
  const save = page.getByRole('button', { name: 'Download data' });
  const downloading = page.waitForEvent('download');
  await save.tap();
  await eventually(() => assert.equal(gateway.requests({ method: 'POST', path: 'exports' }).length, 1));
  await eventually(async () => assert(await save.isEnabled()));
  await save.tap();
  assert.match((await downloading).suggestedFilename(), /csv|file/);
  const [request] = gateway.requests({ method: 'POST', path: 'exports' });
  assert.deepEqual(request.body, {
    type: 'everybody',
    parameters: { properties: [], filters: [], sorts: [] },
    format: { type: 'csv' },
  });
  await save.waitFor({ state: 'detached' });
});

journey('a figure above the grid shows whom it counts', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open(`${GRID}?figures`);
  await rows(page).first().waitFor();
  const isUnderAge = { f: ['age'], o: 'lt', v: 18 };
  const asksForJuniors = (): boolean => {
    const { filters = [] } = rowRequests(gateway).findLast(({ query }) => query['items_per_page'] !== '0') ?? {};
    return filters.some((filter) => isEqual(filter, isUnderAge));
  };
  await visible(page, /^Under 18$/).tap();
  await eventually(() => assert(asksForJuniors()));
  assert.equal(new URL(page.url()).hash, '#juniors');
  await visible(page, 'Everybody').tap();
  await eventually(() => assert(!asksForJuniors()));

  await open(`${GRID}?figures#juniors`);
  await eventually(() => assert(asksForJuniors()));
});

journey('a page that is gone gives way to the last one', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open(GRID);
  const shownPage = page.getByRole('combobox', { name: 'Page', exact: true });
  await shownPage.selectOption({ label: '9 of 9' });
  await eventually(async () => assert.equal(await rows(page).count(), 214 % 25));
  const { body: members } = await ask(gateway, 'GET /demo/records/members');
  for (const { id } of (members as { id: number }[]).slice(-150)) gateway.remove('members', id);
  await page.getByRole('button', { name: 'Previous page' }).tap();
  await eventually(async () => assert.equal(await shownPage.inputValue(), '3'));
});
