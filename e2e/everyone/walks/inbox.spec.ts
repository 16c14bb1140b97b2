import { sees, visible } from '../../lib/journey.ts';
import { closeMenu, dialogStands, menuStands, tab, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('the inbox', { signedIn: 'ann' }, async ({ page, open }, look) => {
  await open('/in-club/inbox');
  await page.locator('qor-notification-item').first().waitFor();
  await page.getByRole('tab', { name: /^\d+ unread Inbox$/ }).waitFor();
  await look('notifications');
  await visible(page, 'Filter by category').tap();
  await dialogStands(page);
  await sees(page, 'Member data');
  await look('categories of notifications');
  await visible(page, 'All notifications').tap();
  await visible(page, 'Mark all as read').tap();
  await tap(page, 'Cancel');

  await tab(page, 'Mails').tap();
  await sees(page, '2 unread');
  await look('mails');
  await page.getByLabel('Options').tap();
  await menuStands(page);
  await look('what can be done with mails');
  await closeMenu(page);
  await visible(page, 'Summer camp: places are open').tap();
  await sees(page, 'Parental consent');
  await look('a mail');
});
