import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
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

journey('a photo that is saved as soon as it is turned is stored turned', {}, async ({ page, open }) => {
  await open('/gallery/photos');
  await page.getByRole('button', { name: 'First profile photo' }).click({ timeout: 40_000 });
  await chooseFile(page, 'flag.png', 'image/png', await drawFlag(page));
  await page.locator('image-cropper .ngx-ic-cropper').waitFor();
  await page.evaluate(() => {
    const press = (selector: string, text = '') =>
      [...document.querySelectorAll<HTMLElement>(selector)]
        .find(({ textContent }) => textContent.includes(text))
        ?.click();
    press('[aria-label="Rotate right"]');
    press('qor-image-cropper-form qor-button', 'Save');
  });
  const shown = page.getByAltText('Stored photo');
  await shown.waitFor();
  assert.deepEqual(await colorsFromTop(shown), ['red', 'blue']);
});

/** Red on the left, blue on the right. */
async function drawFlag(page: Page): Promise<Buffer> {
  const address = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 400, height: 400 });
    const context = canvas.getContext('2d');
    for (const [index, color] of ['red', 'blue'].entries()) {
      if (context) context.fillStyle = color;
      context?.fillRect(index * 200, 0, 200, 400);
    }
    return canvas.toDataURL();
  });
  return Buffer.from(address.split(',')[1], 'base64');
}

const colorsFromTop = (image: Locator): Promise<string[]> =>
  image.evaluate((element: HTMLImageElement) => {
    const { naturalWidth: width, naturalHeight: height } = element;
    const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d');
    context?.drawImage(element, 0, 0);
    return [0.25, 0.75].map((part) => {
      const [red = 0, , blue = 0] = context?.getImageData(width / 2, height * part, 1, 1).data ?? [];
      return red > blue ? 'red' : 'blue';
    });
  });
