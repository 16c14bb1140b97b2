import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, dialogStands, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('files that are read at once', { signedIn: 'ann' }, async ({ page, open }, look) => {
  await open('/in-club/boards/teams/5/posts/23#attachments');
  await visible(page, 'Child protection').tap();
  await dialogStands(page);
  await sees(page, 'Go to detail');
  await look('a document beside a post');
  await closeDialog(page);

  await open('/gallery/attachments');
  for (const kind of ['Picture', 'PDF', 'Web page']) {
    await tap(page, kind);
    await page.locator('qor-file-preview-dialog-content').waitFor();
    await dialogStands(page);
    await look(`preview of a file: ${kind}`);
    await closeDialog(page);
  }
});
