import { sees, visible } from '../../lib/journey.ts';
import { dialogStands, tab } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('the walls of the teams', { signedIn: 'ann' }, async ({ page, gateway, open }, look) => {
  // Events have walks of their own.
  gateway.put('teams', 5, { upcoming_events_visibility_type: 0 });
  await open('/in-club/boards/teams');
  await sees(page, 'My walls');
  await look('walls');
  await visible(page, 'Under 13 girls').tap();
  await sees(page, 'What we have agreed on');
  await look('wall');
  await tab(page, 'Notice board').tap();
  await sees(page, /Car pool/);
  await look('notice board');
  await tab(page, 'More').tap();
  await sees(page, 'Team documents');
  await look('more about a team');

  await visible(page, 'Team roster').tap();
  await sees(page, 'Novak Emily');
  await look('roster');
  await page.getByLabel('Show as cards').tap();
  await page.locator('qor-team-member-tile').first().waitFor();
  await look('roster as cards');
  await open('/in-club/boards/teams/5/documents');
  await sees(page, /Training plan/);
  await look('documents of a team');
  await visible(page, /Training plan/).click();
  await sees(page, 'Files to download');
  await look('a document of a team');
  await open('/in-club/boards/teams/search?fulltext=pizza');
  await page.locator('qor-post').first().waitFor();
  await look('posts that were looked for');
});

walk('the settings of a team', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open('/gallery/teams-in-short');
  await visible(page, 'Settings').tap();
  await dialogStands(page);
  await look('settings');
});
