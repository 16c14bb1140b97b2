import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type DemoGateway, HILLTOP, RIVERSIDE } from '../lib/demo-gateway.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { ask } from '../lib/wire.ts';
import { GRID, lastRowRequest, openTool, rows, search, tool } from './grid.ts';

journey('a grid opens as it was left, apart for every club', { signedIn: ['max', 'eve'] }, async (stage) => {
  const { page, gateway, open } = stage;
  await useSameIdsInOtherClub(page, gateway);
  await open(GRID);
  await search(page, 'Kaur');
  await eventually(() => assert.equal(lastRowRequest(gateway).query['search'], 'Kaur'));
  await visible(page, 'Age').tap();
  await eventually(() => assert.match(lastRowRequest(gateway).query['sort'], /^age/));
  await tool(page, 'Reset filters and fulltext search').waitFor();

  await openAs(page, gateway, HILLTOP);
  await rows(page).first().waitFor();
  assert.equal(lastRowRequest(gateway).query['search'], undefined);
  assert.equal(lastRowRequest(gateway).query['sort'], 'full_name');

  await openAs(page, gateway, RIVERSIDE);
  await rows(page).first().waitFor();
  assert.equal(await page.getByRole('searchbox').inputValue(), 'Kaur');
  assert.match(lastRowRequest(gateway).query['sort'], /^age/);
  await tool(page, 'Reset filters and fulltext search').tap();
  await eventually(() => assert.equal(lastRowRequest(gateway).query['search'], undefined));
  assert.equal(lastRowRequest(gateway).query['sort'], 'full_name');
  await tool(page, 'Reset filters and fulltext search').waitFor({ state: 'detached' });
});

journey('a view is saved, replaced, renamed, missed and lost', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open(GRID);
  await visible(page, 'Age').tap();
  await openTool(page, 'unsaved view');
  await choose(page, 'Save this view');
  await page.getByLabel('Name').fill('Juniors');
  await confirm(page);
  await tool(page, 'Juniors').waitFor();

  // Down, then not at all: as the grid is by default.
  for (const sort of ['-age,full_name', 'full_name']) {
    await visible(page, 'Age').tap();
    await eventually(() => assert.equal(lastRowRequest(gateway).query['sort'], sort));
  }
  await tool(page, 'unsaved view').waitFor();
  await visible(page, 'E-mail').tap();
  await openTool(page, 'unsaved view');
  await choose(page, 'Replace "Juniors"');
  await sees(page, 'Do you really want to replace the saved view?');
  await page.getByRole('button', { name: 'OK' }).tap();
  await tool(page, 'Juniors').waitFor();

  await openTool(page, 'Juniors');
  await choose(page, 'Manage views');
  await page.locator('qor-data-grid-data-views-manager').getByRole('button', { name: 'Actions' }).tap();
  await choose(page, 'Edit');
  await page.getByLabel('Name').fill('U15');
  await confirm(page);
  await page.getByRole('cell', { name: 'U15' }).waitFor();
  const changes = gateway.requests({ path: 'management/data-views' }).filter(({ method }) => method !== 'GET');
  assert.deepEqual(
    changes.map(({ method, body }) => [method, Object.keys(body as object)]),
    [
      ['POST', ['name', 'type', 'properties', 'filters', 'sorts']],
      ['PUT', ['name', 'properties', 'filters', 'sorts']],
      ['PATCH', ['name']],
    ],
  );

  const shows = async (view: string): Promise<void> => {
    await page.reload();
    await tool(page, 'More tools').tap();
    await tool(page, view).waitFor();
  };
  await shows('U15');
  gateway.answer({ path: 'management/data-views/1', drop: true, times: 99 });
  await shows('unsaved view');
  gateway.recover();
  await shows('U15');
  gateway.remove('data-views', 1);
  await shows('Default view');
  assert.equal(new URL(page.url()).pathname, GRID);
  assert.equal(await page.locator('ion-toast').count(), 0);
});

journey('a grid stays open without its saved views and exports', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  for (const path of ['management/data-views', 'exports/']) gateway.answer({ path, status: 500, times: 99 });
  await open(GRID);
  await rows(page).first().waitFor();
  await openTool(page, 'Export');
  await sees(page, "This didn't go right");
  gateway.recover();
  await visible(page, 'Try again').tap();
  await sees(page, 'Export type');
  await page.locator('qor-close-dialog-icon').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await tool(page, 'Default view').tap();
  await choose(page, 'Try again');
  await tool(page, 'Default view').tap();
  await choose(page, 'Save this view');
  await page.getByLabel('Name').waitFor();
});

const confirm = (page: Page): Promise<void> => page.getByRole('button', { name: 'Confirm' }).last().tap();

const choose = (page: Page, entry: string): Promise<void> => page.getByRole('radio', { name: entry }).tap();

/** Somebody else in the other club whose user and member have the numbers of the first login. */
async function useSameIdsInOtherClub(page: Page, gateway: DemoGateway): Promise<void> {
  const record = async (path: string): Promise<object> =>
    (await ask(gateway, `GET /demo/records/${path}?club=${HILLTOP}`)).body as object;
  gateway.put('users', 10, { ...(await record('users/9')), is_admin: true, member_ids: [101] }, HILLTOP);
  gateway.put('members', 101, await record('members/91'), HILLTOP);
  const { refresh_token, access_token } = gateway.tokensFor(10, 101, HILLTOP);
  await page.evaluate(
    ({ uuid, refresh, access }) => {
      const secure = 'qor.local.secure.storage::ClubManager::AuthTokensSecureStorageService::';
      localStorage.setItem(`${secure}refresh-eve`, refresh);
      localStorage.setItem(`${secure}access-eve`, access);
      const key = 'CapacitorStorage.ClubManager::StoredClubs';
      const clubs = JSON.parse(localStorage.getItem(key) ?? '{}');
      const [login] = Object.values(clubs[uuid].users) as object[];
      clubs[uuid].users = { 10: { ...login, id: 10, member_id: 101 } };
      localStorage.setItem(key, JSON.stringify(clubs));
    },
    { uuid: gateway.club(HILLTOP).uuid, refresh: refresh_token, access: access_token ?? '' },
  );
}

async function openAs(page: Page, gateway: DemoGateway, clubId: number): Promise<void> {
  const login = { clubUUID: gateway.club(clubId).uuid, userId: 10, memberId: 101 };
  await page.evaluate(
    (latest) => localStorage.setItem('CapacitorStorage.ClubManager::LatestUserInClubId', latest),
    JSON.stringify(login),
  );
  await page.reload();
}
