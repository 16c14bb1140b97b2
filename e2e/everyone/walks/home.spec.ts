import { inHours } from '../../events/put-event.ts';
import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, dialogStands } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('the home page', { signedIn: 'ann' }, async ({ page, gateway, open }, look) => {
  gateway.put('members', 71, { personal_data_check: { is_required: false, valid_until: inHours(0) } });
  await open('/in-club/dashboard');
  await sees(page, /Personal data check/);
  await sees(page, 'Unread posts');
  await visible(page, 'About us').waitFor();
  await look('home page');
});

walk('profile and settings', { signedIn: 'ann' }, async ({ page, gateway, open }, look) => {
  gateway.put('session-configuration', 'all', { show_recommend_qor: true });
  await open('/in-club/profile-settings');
  await sees(page, 'Learn more');
  await look('profile page');
  await visible(page, 'Learn more').click();
  await sees(page, 'Go to program');
  await look('partner programme');
  await closeDialog(page);
  await visible(page, 'Notifications test').click();
  await sees(page, 'Launch test');
  await look('push test');
  await open('/preferences');
  await sees(page, 'Default by device');
  await look('settings');
  await visible(page, 'Default by device').click();
  await dialogStands(page);
  await sees(page, 'Deutsch');
  await look('languages');
  await closeDialog(page);
  await visible(page, 'System settings').click();
  await dialogStands(page);
  await look('colours');
  await closeDialog(page);
  await open('/in-club/profile-settings?showSuccessNotificationTest=true');
  await dialogStands(page);
  await look('push test that succeeded');
});

walk('what the phone keeps', { signedIn: 'eve' }, async ({ page, open }, look) => {
  await open('/in-club/profile-settings');
  await visible(page, 'Storage Dump').click();
  await dialogStands(page);
  await look('entries');
});
