import assert from 'node:assert/strict';
import { journey, sees, visible } from '../lib/journey.ts';
import { field, letters, openLetter, send } from './letter.ts';

journey('each language shows what the gateway says about it', {}, async (stage) => {
  const { page, gateway } = stage;
  const show = async (from: string, to: string) => {
    await page.getByRole('button', { name: from, exact: true }).click();
    await page.getByRole('radio', { name: to }).click();
    await page.locator('ion-alert').waitFor({ state: 'detached' });
  };
  await openLetter(stage);
  await field(page, 'Title').fill('Tábor');
  await show('CS', 'English');
  assert.equal(await field(page, 'Title').inputValue(), '');
  await field(page, 'Title').fill('C');

  const errors = { title: { message: 'Check the title', languages: { en: 'Too short' } } };
  gateway.answer({ method: 'POST', path: 'drafts', status: 422, body: { type: 'ValidationError', errors } });
  await send(page);
  await sees(page, 'Too short');
  assert.deepEqual((await letters(gateway))[0]['title'], { cs: 'Tábor', en: 'C', de: null });
  await show('EN', 'German');
  await sees(page, /Check the title\s+This/);

  await show('DE', 'English');
  await field(page, 'Title').fill('Camp');
  await send(page);
  assert.deepEqual((await letters(gateway, 2))[1]['title'], { cs: 'Tábor', en: 'Camp', de: null });
  await visible(page, 'Too short').waitFor({ state: 'detached' });
});
