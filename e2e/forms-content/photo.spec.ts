import assert from 'node:assert/strict';
import { eventually, journey, sees } from '../lib/journey.ts';
import { chooseFile } from './choose-file.ts';

journey('a photo is turned, cropped to a square and stored once', {}, async ({ page, gateway, open }) => {
  await open('/gallery/photos');
  await page.getByRole('button', { name: 'First profile photo' }).click({ timeout: 40_000 });
  await chooseFile(page, 'notes.txt', 'text/plain', Buffer.from('No photo'));
  await sees(page, 'Wrong image format. Please upload JPG or PNG.');

  // 780 x 1688 pixels
  const photo = await page.screenshot({ type: 'jpeg' });
  await page.getByRole('button', { name: 'Upload file' }).click();
  await chooseFile(page, 'me.jpg', 'image/jpeg', photo);
  await page.getByRole('button', { name: 'Rotate right' }).click();
  await page.locator('image-cropper img').waitFor();
  const save = page.getByRole('button', { name: 'Save' });
  const stored = () => gateway.requests({ method: 'POST', path: 'images' });
  await eventually(async () => {
    // Until the crop is there, and not after the dialog has gone.
    await save.evaluateAll((buttons) =>
      (buttons as HTMLElement[]).forEach((button) => [button.click(), button.click()]),
    );
    assert.ok(stored().length);
  });

  const shown = page.getByAltText('Stored photo');
  await shown.waitFor();
  assert.equal(stored().length, 1);
  assert.equal(stored()[0].headers['content-type'], 'image/jpeg');
  const { width, height } = await shown.evaluate(({ naturalWidth, naturalHeight }: HTMLImageElement) => ({
    width: naturalWidth,
    height: naturalHeight,
  }));
  assert.deepEqual([width, height], [780, 780]);
});
