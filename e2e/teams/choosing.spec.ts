import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';

/** What stands beside a name on a page of the gallery. */
const valueOf = (page: Page, name: string): Promise<string> =>
  page.locator('qor-gallery-value', { hasText: name }).first().locator('div').last().innerText();

const shows = (page: Page, name: string, value: unknown): Promise<void> =>
  eventually(async () => assert.deepEqual(JSON.parse(await valueOf(page, name)), value));

const choose = async (page: Page, select: string, option: string): Promise<void> => {
  await page.getByLabel(select).filter({ visible: true }).first().tap();
  await page.locator('ion-alert').getByText(option, { exact: true }).tap();
  await page.locator('ion-alert').getByText('OK').tap();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
};

journey('teams and some of their groups are chosen for an event', {}, async ({ page, open }) => {
  const row = (name: string) => page.locator('qor-touch-team-chooser ion-checkbox', { hasText: name }).first();
  const openChooser = () => page.getByText('Choose teams').tap();
  const close = () => page.locator('qor-close-dialog-icon').filter({ visible: true }).tap();

  await open('/gallery/team-chooser');
  await openChooser();
  await row('Under 13 girls').tap();
  await sees(page, 'entire team');
  await row('Goalkeepers').tap();
  await sees(page, 'only selected groups');
  await row('Under 13 girls').tap({ force: true });
  await row('First team').tap();
  await close();
  const chosen = { is_for_club: false, team_ids: [5, 9], with_training_groups: false, training_group_ids: [1] };
  await shows(page, 'Value', chosen);

  // The teams of another season are other teams.
  await page.getByText('Take last season').tap();
  await openChooser();
  await sees(page, 'Under 12 girls');
  assert.equal(await row('First team').count(), 0);
  await close();
  await shows(page, 'Value', { is_for_club: false, team_ids: [], training_group_ids: [1] });

  await openChooser();
  await visible(page, 'Entire club').tap();
  await row('Under 12 girls').waitFor({ state: 'detached' });
  await close();
  await openChooser();
  await sees(page, 'Entire club');
  assert.equal(await row('Under 12 girls').count(), 0);
  await close();
  await shows(page, 'Value', { is_for_club: true, training_group_ids: [1] });
  assert.equal(await valueOf(page, 'Valid'), 'true');
});

/** Whatever the year. */
function nameSeasons(gateway: DemoGateway): void {
  gateway.put('seasons', 1, { name: '2025/26' });
  gateway.put('seasons', 2, { name: '2026/27' });
}

journey('a season is chosen by its group, there and back', {}, async ({ page, gateway, open }) => {
  nameSeasons(gateway);
  gateway.put('season-groups', 2, { name: 'Futsal' });
  gateway.put('seasons', 3, {
    name: 'Winter 2026',
    season_group_id: 2,
    is_active: false,
    range: { from: '2026-11-01' },
  });
  await open('/gallery/seasons');
  await sees(page, 'All active seasons');
  for (const [option, value] of [
    ['Football', 2],
    ['All active seasons', 'allActiveSeasons'],
    ['Football', 2],
  ] as const) {
    await choose(page, 'Season group', option);
    await shows(page, 'Value', value);
  }
  await sees(page, '2026/27 (active)');

  // What the form writes later is shown, too.
  await page.getByText('Write the last season').tap();
  await sees(page, /^2025\/26$/);
});

journey('teams are chosen for the club, across seasons', {}, async ({ page, gateway, open }) => {
  nameSeasons(gateway);
  const idsAre = (ids: number[]) => shows(page, 'Ids', ids);
  await open('/gallery/team-selectors');
  await choose(page, 'Team', 'First team');
  await eventually(async () => assert.equal(await valueOf(page, 'Team'), 'First team'));
  // Nobody may act for a team that is no longer shown.
  await choose(page, 'Season', '2025/26');
  await eventually(async () => assert.equal(await valueOf(page, 'Team'), 'none'));

  const all = page.locator('qor-cascader-season-team-ids-control');
  await sees(page, '2025/26 / Under 12 girls');
  const chooseIn = async (select: string, ...options: string[]) => {
    await all.getByLabel(select).tap();
    for (const option of options) await page.locator('ion-alert').getByText(option, { exact: true }).tap();
    await page.locator('ion-alert').getByText('OK').tap();
    await page.locator('ion-alert').waitFor({ state: 'detached' });
  };
  gateway.answer({ path: 'management/teams', drop: true, times: 9 });
  await chooseIn('Season', '2026/27');
  await all.getByText('Try again').waitFor();
  gateway.recover();
  await all.getByText('Try again').tap();
  await chooseIn('Select teams', 'Women', 'Veterans');
  await idsAre([14, 10, 11]);
  await all.getByText('Remove').first().tap();
  await idsAre([10, 11]);
});
