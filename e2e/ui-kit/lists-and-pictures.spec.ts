import assert from 'node:assert/strict';
import { eventually, journey, sees } from '../lib/journey.ts';
import { drag } from '../lib/phone.ts';

journey('a page reloads when it is pulled down', {}, async ({ page, open }) => {
  await open('/gallery/refreshing');
  const active = page.locator('ion-refresher.refresher-active');
  for (const text of ['Reloaded 1 times', 'Reloaded 2 times']) {
    // The toolkit listens to the finger some time after the page has come.
    await eventually(async () => {
      await drag(page, { x: 200, y: 250 }, { x: 200, y: 520 });
      assert.equal(await active.count(), 1);
    });
    await sees(page, text);
    await active.waitFor({ state: 'detached' });
  }
});

journey('a picture opens above the page and goes away in every way', {}, async ({ page, open }) => {
  await open('/gallery/small-parts');
  const name = page.getByRole('button', { name: 'Anna Baker' }).last();
  const overlay = page.getByRole('dialog', { name: 'Enlarged picture' });
  const picture = overlay.locator('img');
  const close = overlay.getByRole('button', { name: 'Close' });
  const stands = () =>
    eventually(async () => assert(await close.evaluate((button) => button === document.activeElement)));

  await name.focus();
  await page.keyboard.press('Enter');
  await stands();
  await page.keyboard.press('Escape');
  await overlay.waitFor({ state: 'detached' });
  assert(await name.evaluate((button) => button === document.activeElement), 'the focus returns');

  await name.click();
  await stands();
  const { x, y, width, height } = (await picture.boundingBox()) ?? assert.fail('no picture');
  const middle = { x: x + width / 2, y: y + height / 2 };
  await drag(page, middle, { x: middle.x + width / 8, y: middle.y });
  await eventually(async () => assert.equal((await picture.boundingBox())?.x, x, 'it slides back'));
  await drag(page, middle, { x: middle.x + width / 2.5, y: middle.y });
  await overlay.waitFor({ state: 'detached' });

  await name.click();
  await stands();
  await page.mouse.click(20, 800);
  await overlay.waitFor({ state: 'detached' });
});

journey('sections are chosen by keyboard and stay in the address', {}, async ({ page, open }) => {
  await open('/gallery/tabs?text=150');
  const section = (name: string) => page.getByRole('tab', { name });
  await section('Unpaid').focus();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await page.waitForURL('**/gallery/tabs#history');
  await page.reload();
  await eventually(async () => assert.equal(await section('History').getAttribute('aria-selected'), 'true'));
});

journey('one row of many is chosen, and sliding a row uncovers its actions', {}, async ({ page, open }) => {
  await open('/gallery/lists');
  const row = (name: RegExp) => page.getByRole('checkbox', { name });
  await row(/Maximilian/).focus();
  await page.keyboard.press('Space');
  await eventually(async () => assert(!(await row(/Anna/).isChecked())));
  await page.keyboard.press('Space');
  assert(await row(/Maximilian/).isChecked(), 'a second tap keeps the choice');
  await page.locator('qor-selectable-list-item', { hasText: 'Anna' }).locator('qor-thumbnail').tap();
  await eventually(async () => assert(await row(/Anna/).isChecked()));

  const action = page.getByRole('button', { name: 'Mark as read' });
  const slidable = page.getByText('Summer camp');
  await slidable.scrollIntoViewIfNeeded();
  const { x, y } = (await slidable.boundingBox()) ?? assert.fail('no row');
  await drag(page, { x: x + 150, y: y + 5 }, { x, y: y + 5 });
  await action.waitFor();
});

journey('hostile drawings are shown, and do nothing', {}, async ({ page, open }) => {
  const opened: string[] = [];
  page.on('dialog', (dialog) => (opened.push(dialog.message()), void dialog.dismiss()));
  await open('/gallery/hostile-drawings');
  const drawings = page.locator('qor-icon svg');
  await drawings.first().waitFor();
  for (const drawing of await drawings.all()) await drawing.click({ force: true });
  assert((await drawings.count()) >= 8);
  assert.deepEqual(opened, []);
});
