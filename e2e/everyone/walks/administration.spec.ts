import { rows } from '../../data-grid/grid.ts';
import { sees, visible } from '../../lib/journey.ts';
import { closeDialog } from '../steps.ts';
import { walk } from '../walk.ts';

const MEMBERS = '/in-club/profile-settings/management/members';

walk('club administration', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(MEMBERS);
  await sees(page, 'Aisha Ahmed');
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
});
