import { journey, sees } from '../lib/journey.ts';
import { dialogStands, tap } from '../lib/steps.ts';

journey('the office asks for a data check, invites, and gives roles', { signedIn: 'max' }, async ({ open, page }) => {
  await open('/gallery/member-forms');
  await tap(page, 'Add a representative');
  await dialogStands(page);
  await tap(page, 'Confirm');
  await sees(page, /required|fill/i);
  await page.getByText('Find a representative').click();
  await page.getByPlaceholder('Search').fill('Novak');
  await page.locator('ion-modal').getByText('Novak Ann').first().click();
  await tap(page, 'Confirm');
  await sees(page, /"member_id": 81/);

  await tap(page, 'Send invitations');
  await dialogStands(page);
  await sees(page, 'members from 18 years on themselves');
  await tap(page, 'Confirm');
  await sees(page, /^0$/);

  await tap(page, 'Save');
  await sees(page, /"team_group_id": "1"/);
});
