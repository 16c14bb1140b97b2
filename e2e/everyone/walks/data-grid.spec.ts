import { GRID, openTool, rows } from '../../data-grid/grid.ts';
import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, dialogStands, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('the tools of a grid', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(GRID);
  await openTool(page, 'Advanced filtering');
  await visible(page, 'Add filter').tap();
  await sees(page, 'Member’s age');
  await look('filters to choose from');
  await visible(page, 'Member’s age').tap();
  await page.getByRole('textbox', { name: 'From' }).waitFor();
  await look('filter');
  await closeDialog(page);

  await openTool(page, 'Displayed columns');
  await page.getByRole('combobox', { name: 'Choose columns' }).waitFor();
  await dialogStands(page);
  await look('columns');
  await closeDialog(page);
  await openTool(page, 'Export');
  await page.getByRole('combobox', { name: 'Export type' }).waitFor();
  await dialogStands(page);
  await look('export');
  await closeDialog(page);

  await visible(page, 'Age').tap();
  await openTool(page, 'unsaved view');
  await page.getByRole('radio', { name: 'Save this view' }).tap();
  await page.getByLabel('Name').waitFor();
  await dialogStands(page);
  await look('new view');
  await page.getByLabel('Name').fill('Juniors');
  await tap(page, 'Confirm');
  await openTool(page, 'Juniors');
  await page.getByRole('radio', { name: 'Manage views' }).tap();
  await page.locator('qor-data-grid-data-views-manager').getByText('Juniors').waitFor();
  await dialogStands(page);
  await look('saved views');
});

walk('changes to a member by the office', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open('/in-club/profile-settings/management/members');
  await rows(page).first().getByRole('button', { name: 'Actions' }).tap();
  await page.getByRole('radio', { name: 'Quick view' }).waitFor();
  await look('actions');
  await page.getByRole('radio', { name: 'Edit', exact: true }).tap();
  await page.getByLabel('First name').waitFor();
  await dialogStands(page);
  await look('data of a member');
  await closeDialog(page);
  await rows(page).getByRole('checkbox').first().tap();
  await page.getByText(/Bulk actions\s+\(1\)/).tap();
  await visible(page, 'Add to roster').waitFor();
  await look('actions for many');
});
