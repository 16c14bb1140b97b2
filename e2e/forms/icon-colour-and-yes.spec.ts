import assert from 'node:assert/strict';
import { journey } from '../lib/journey.ts';
import { field, letters, openLetter, send } from './letter.ts';

journey('an icon, a colour and a yes are chosen and sent', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage, '?update=blur');
  await field(page, 'Title').fill('Camp');

  const icon = page.locator('qor-remote-icon-control');
  await icon.getByRole('textbox').click();
  await page.keyboard.type('basketball');
  await icon.getByRole('button', { name: 'basketball', exact: true }).click();
  assert.deepEqual(
    gateway.requests({ method: 'GET', path: /\/icons$/ }).map(({ query }) => query),
    [{ items_per_page: '60', paginated: '1', search: 'basketball' }],
  );

  await page.getByRole('combobox', { name: 'Colour', exact: true }).click();
  await page.getByRole('button', { name: '#e11d48' }).click();
  await page.locator('ion-modal').waitFor({ state: 'hidden' });

  await page.getByRole('combobox', { name: 'Answer wanted' }).click();
  await page.getByRole('radio', { name: 'yes' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });

  await send(page);
  const [letter] = await letters(gateway);
  assert.deepEqual([letter['icon'], letter['color'], letter['answer']], ['basketball', '#e11d48', true]);
});
