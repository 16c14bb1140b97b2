import assert from 'node:assert/strict';
import { journey } from '../lib/journey.ts';

journey(
  'a button whose code arrives late shows what has happened in the meantime',
  { signedIn: 'max' },
  async ({ page, open }) => {
    await open('/gallery/late-code');
    const button = page.locator('qor-button ion-button');
    const more = page.getByText('One more player');
    await more.click();
    await more.click();
    assert.equal(await button.count(), 0, 'The code is still on its way.');

    await page.getByText('The code arrives').click();
    await button.waitFor();
    assert.equal((await button.innerText()).trim(), '3 players');
    assert.equal(await button.getAttribute('aria-disabled'), null);

    await more.click();
    await page.getByText('4 players and a goalkeeper').waitFor();
    await button.click();
    await page.locator('ion-button[aria-disabled=true]', { hasText: '0 players' }).waitFor();
  },
);
