import { chooseFile } from '../../forms/choose-file.ts';
import { field, openLetter } from '../../forms/letter.ts';
import { sees } from '../../lib/journey.ts';
import { dialogStands } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('the link of a text', {}, async (stage, look) => {
  const { page } = stage;
  await openLetter(stage);
  await field(page, 'Text').click();
  await page.getByRole('toolbar').getByRole('button', { name: 'URL link', exact: true }).click();
  await field(page, 'Link URL').waitFor();
  await dialogStands(page);
  await look('form for a link');
});

walk('the crop of a photo', {}, async ({ page, open }, look) => {
  await open('/gallery/photos');
  const photo = await page.screenshot({ type: 'jpeg' });
  await page.getByRole('button', { name: 'First profile photo' }).click();
  await sees(page, 'Choose from files');
  await chooseFile(page, 'me.jpg', 'image/jpeg', photo);
  await page.locator('image-cropper img').waitFor();
  await dialogStands(page);
  await look('crop');
});
