import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, sees } from '../lib/journey.ts';
import { field, letters, openLetter, send } from './letter.ts';

const press = (page: Page, name: string) =>
  page.getByRole('toolbar').getByRole('button', { name, exact: true }).click();

const reads = (page: Page, text: string) =>
  eventually(async () => assert.equal((await field(page, 'Text').innerText()).replaceAll('\u00a0', ' '), text));

/** Right after a key has deleted something, the editor puts the cursor back: nobody else types that fast. */
const selectFirst = (page: Page, text: string) =>
  eventually(async () => {
    await page.keyboard.press('Home');
    for (const _ of text) await page.keyboard.press('Shift+ArrowRight');
    assert.equal(await page.evaluate(() => String(getSelection())), text);
  });

/** As from another app: text only. The editor has seen by then where the cursor is. */
const paste = (page: Page, text: string): Promise<void> =>
  page.evaluate(async (content) => {
    for (let frame = 0; frame < 2; frame++) await new Promise((resolve) => requestAnimationFrame(resolve));
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/plain', content);
    document.activeElement?.dispatchEvent(
      new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }),
    );
  }, text);

journey('a post with an emoji, a bold word and a pasted address', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await field(page, 'Title').fill('Camp');
  await field(page, 'Text').click();
  await page.keyboard.type('Hi :) ');
  await reads(page, 'Hi 🙂 ');
  await page.keyboard.press('Backspace');
  await reads(page, 'Hi :) ');

  await selectFirst(page, 'Hi');
  await press(page, 'Bold');
  await page.keyboard.press('End');
  await paste(page, 'a <b> c https://example.org/x');
  await send(page);

  const [{ content }] = await letters(gateway);
  assert.match(String(content), /^<p><strong>Hi<\/strong> :\) a &lt;b&gt; c <a /);
  assert.match(
    String(content),
    /<a href="https:\/\/example\.org\/x" target="_blank"[^>]*>https:\/\/example\.org\/x<\/a>/,
  );
});

journey('a link for a word, changed and removed', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await field(page, 'Title').fill('Camp');
  await field(page, 'Text').click();
  await page.keyboard.type('See the map');
  await page.keyboard.press('Control+Shift+ArrowLeft');
  await press(page, 'URL link');
  // Behind the "https://" that stands there.
  await field(page, 'Link URL').press('End');
  await page.keyboard.insertText('https://example.org/map');
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  await page.getByRole('link', { name: 'map' }).waitFor();
  await page.locator('qor-wysiwyg-link-form').waitFor({ state: 'detached' });

  // The cursor stands behind the new link, so typing goes on without it.
  await page.locator('.ProseMirror-focused').waitFor();
  await page.keyboard.type(' first');
  await send(page);
  const [{ content }] = await letters(gateway);
  assert.match(
    String(content),
    /^<p>See the <a href="https:\/\/example\.org\/map" target="_self"[^>]*>map<\/a> first</,
  );

  await page.getByRole('link', { name: 'map' }).click();
  await press(page, 'URL link');
  await sees(page, 'Remove');
  assert.equal(await field(page, 'Link text').inputValue(), 'map');
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await page.locator('qor-wysiwyg-link-form').waitFor({ state: 'detached' });
  await send(page);
  assert.equal((await letters(gateway, 2))[1]['content'], '<p>See the map first</p>');
});
