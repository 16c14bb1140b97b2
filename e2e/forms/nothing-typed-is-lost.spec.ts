import assert from 'node:assert/strict';
import { journey } from '../lib/journey.ts';
import { field, letters, openLetter, send } from './letter.ts';

/** Forms take a value over with each change, or only as its field is left. */
for (const update of ['change', 'blur']) {
  journey(`what is typed and sent in one go arrives whole (update on ${update})`, {}, async (stage) => {
    const { page, gateway } = stage;
    await openLetter(stage, `?update=${update}`);
    const typed = { Title: 'Summer camp', Text: 'The bus leaves at 7:15', 'Note for the coach': 'Tom is\nallergic' };
    let count = 0;
    for (const [name, text] of Object.entries(typed)) {
      await field(page, name).click();
      await page.keyboard.type(text);
      await send(page);
      await letters(gateway, ++count);
    }
    const last = (await letters(gateway, count)).at(-1);
    assert.deepEqual(last?.['title'], { cs: 'Summer camp', en: null, de: null });
    assert.equal(last?.['content'], '<p>The bus leaves at 7:15</p>');
    assert.equal(last?.['note'], 'Tom is\nallergic');
  });
}

journey('a word that the keyboard is still putting together is sent, too', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await field(page, 'Title').fill('Camp');
  const keyboard = await page.context().newCDPSession(page);
  for (const name of ['Text', 'Note for the coach']) {
    await field(page, name).click();
    await page.keyboard.type('Bring ');
    await keyboard.send('Input.imeSetComposition', { text: 'boots', selectionStart: 5, selectionEnd: 5 });
  }
  await send(page);
  const [letter] = await letters(gateway);
  assert.equal(letter['content'], '<p>Bring boots</p>');
  assert.equal(letter['note'], 'Bring boots');
});
