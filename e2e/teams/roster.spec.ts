import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { search, tool } from '../data-grid/grid.ts';
import { eventually, journey, openTab, sees, visible } from '../lib/journey.ts';
import { pullDown, tab } from '../lib/steps.ts';

const ROSTER = '/in-club/boards/teams/5/members';

const people = (page: Page) => page.locator('qor-team-member-item-list ion-item');
const chooseGroup = async (page: Page, button: string, entry: string | RegExp): Promise<void> => {
  await page.locator('qor-button', { hasText: button }).tap();
  await page.locator('ion-alert').getByText(entry).tap();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
};

journey('players stand by position, and can be narrowed to a group', { signedIn: 'ann' }, async ({ page, open }) => {
  await open(ROSTER);
  await sees(page, 'Novak Emily');
  const headings = await page.locator('qor-list-heading').allInnerTexts();
  assert.deepEqual(headings, ['Goalkeeper', 'Defender', 'Midfielder', 'Forward', 'No position']);

  await chooseGroup(page, 'Groups', 'Goalkeepers (3)');
  await eventually(async () => assert.equal(await people(page).count(), 3));
  await tab(page, 'Team staff').tap();
  await sees(page, 'Assistant coach');
  assert.equal(await people(page).count(), 1);
  await chooseGroup(page, 'Goalkeepers', 'Show all');
  await sees(page, 'Head coach');

  await page.getByLabel('Show as cards').tap();
  await page.locator('qor-team-member-tile').first().waitFor();
});

journey('who joins a group is in it after a pull', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open(ROSTER);
  await chooseGroup(page, 'Groups', 'Goalkeepers (3)');
  await eventually(async () => assert.equal(await people(page).count(), 3));
  const everybody = Array.from({ length: 9999 }, (_, id) => id);
  gateway.put('training-groups', 1, { team_members_ids: everybody });
  await pullDown(page);
  await eventually(async () => assert.equal(await people(page).count(), 20));
});

journey('staff see whom they have added when they come back', { signedIn: 'max' }, async ({ page, open }) => {
  await open('/in-club/boards/teams/11/members');
  await sees(page, 'Goalkeeper');
  await openTab(page, 'Max');
  await visible(page, /^Members$/).tap();
  await search(page, 'Turner');
  await sees(page, '1 result');
  await page
    .getByRole('checkbox', { name: /Select|Turner/ })
    .last()
    .tap();
  await tool(page, 'Bulk actions (1)').tap();
  await visible(page, 'Add to roster').tap();
  await page.getByRole('combobox', { name: 'Team' }).tap();
  await page.getByRole('radio', { name: 'Women' }).tap();
  await tool(page, 'OK').tap();
  await tool(page, 'Confirm').last().tap();
  await sees(page, /successfully applied/);
  await openTab(page, 'Walls');
  await sees(page, 'Turner Bob');
});

journey('players are there without their positions', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  gateway.answer({ path: 'v2/(positions|trainer-roles|training-groups)\\?', status: 500, times: 99 });
  await open(ROSTER);
  await sees(page, 'Novak Emily');
  assert.deepEqual(await page.locator('qor-list-heading').allInnerTexts(), ['No position']);
});

journey('a team can hide its players, not its staff', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  gateway.put('teams', 5, { hide_team_members: true });
  gateway.put('team-members', 3225, { trainer_role_id: 99 });
  await open(`${ROSTER}#members`);
  await sees(page, 'Hartley Max');
  await sees(page, 'Team staff');
  await sees(page, 'No role');
  assert.equal(await page.locator('ion-segment').count(), 0);
  assert.equal(await visible(page, 'Novak Emily').count(), 0);
});

journey('an expired token costs one renewal, not the page', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/boards/teams');
  await sees(page, 'My walls');
  // What the page asks for when it has time would renew the token, too.
  await page.waitForLoadState('networkidle');
  gateway.expireTokens(7);
  await open(ROSTER);
  await sees(page, 'Novak Emily');
  assert.equal(gateway.requests({ method: 'POST', path: 'auth/tokens' }).length, 1);
});

journey('all documents of a team come at once', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  for (let id = 100; id < 130; id++) {
    gateway.put('documents', id, { name: `Plan ${id}`, team_ids: [5], is_active: true, files: [] });
  }
  await open('/in-club/boards/teams/5/documents');
  await sees(page, 'Plan 100');
  await eventually(async () => assert.equal(await page.locator('qor-team-document-item').count(), 32));
  const [request, ...others] = gateway.requests({ method: 'GET', path: /v2\/documents$/ });
  assert.deepEqual([request.query['paginated'], others.length], ['0', 0]);
});
