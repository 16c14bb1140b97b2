import { openTool, rows } from '../../data-grid/grid.ts';
import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, dialogStands } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

const MEMBERS = '/in-club/profile-settings/management/members';

/** Those with fields of their own. */
const FILTERS = [
  'Medical check-up',
  'Member tags',
  'Mobile app',
  'Payments and payment groups',
  'Position and season',
  'Presence on roster',
  'Teams',
];
const BULK_ACTIONS = [
  'Send invitation',
  'Set check-up watching',
  'Set membership dates',
  'Add to roster',
  'New payment',
  'New transaction to account',
];

walk('club administration', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(MEMBERS);
  await sees(page, 'Ahmed Aisha');
  await look('members of the club');
  await rows(page).first().getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('radio', { name: 'Change log' }).waitFor();
  await page.getByRole('radio', { name: 'Change log' }).click();
  await sees(page, /Record changed|Notification sent|Medical check-up uploaded|Personal data|Added to/);
  await look('change log');
  await closeDialog(page);
  await open(`${MEMBERS}/representatives`);
  await rows(page).first().waitFor();
  await look('representatives');
  await open(`${MEMBERS}/71`);
  await visible(page, 'Notifications history').waitFor();
  await look('one member');
  await visible(page, 'Notifications history').tap();
  await dialogStands(page);
  await sees(page, 'Training moved to the small hall');
  await look('notifications of a member');
  await closeDialog(page);
  await visible(page, 'Internal note').tap();
  await page.locator('qor-modal-form-default-footer-buttons').waitFor();
  await dialogStands(page);
  await look('internal note');
});

walk('finding members of the club', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(MEMBERS);
  await openTool(page, 'Advanced filtering');
  await visible(page, 'Add filter').click();
  await look('filters to choose from');
  for (const filter of FILTERS) await page.getByRole('button', { name: `Select: ${filter}`, exact: true }).click();
  await visible(page, `Add (${FILTERS.length})`).click();
  await sees(page, /\d+ results?/);
  await look('filters');
});

walk('doing something to many members', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(MEMBERS);
  await rows(page).getByRole('checkbox').first().click();
  for (const action of BULK_ACTIONS) {
    await page.getByRole('button', { name: 'Bulk actions' }).click();
    await page.getByRole('radio', { name: action, exact: true }).click();
    await page.getByRole('button', { name: 'Confirm' }).last().waitFor();
    await look(action);
    await closeDialog(page);
  }
});
