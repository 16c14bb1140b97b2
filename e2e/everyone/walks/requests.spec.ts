import { sees, visible } from '../../lib/journey.ts';
import { dialogStands, tab } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('requests and documents', { signedIn: 'ann' }, async ({ page, open }, look) => {
  await open('/in-club/profile-settings/secretariat-requests');
  await sees(page, 'A note for school');
  await look('requests');
  await page.getByLabel('New request').tap();
  await dialogStands(page);
  await page.getByLabel('Category').waitFor();
  await look('new request');

  await open('/in-club/profile-settings/secretariat-requests/1');
  await sees(page, 'Ann Novak (representative)');
  await look('a request');
  await tab(page, 'Attachments').tap();
  await sees(page, 'The team');
  await look('attachments of a request');

  await open('/in-club/profile-settings/documents');
  await visible(page, 'Spring calendar').waitFor();
  await look('documents');
  await open('/in-club/profile-settings/documents/4');
  await sees(page, 'Files to download');
  await look('a document');
});
