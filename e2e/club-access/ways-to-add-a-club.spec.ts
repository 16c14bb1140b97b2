import assert from 'node:assert/strict';
import { describe } from 'node:test';
import { eventually, journey, sees } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';
import { button, dialogStands, tap } from '../lib/steps.ts';
import { offer, storedClubs } from './steps.ts';

describe('a club is found', () => {
  journey('in the list, by its name', {}, async ({ page, gateway, open }) => {
    await open();
    await tap(page, 'Add my club');
    await sees(page, 'Select from the list.');
    const ways = await page.locator('ion-action-sheet button').allTextContents();
    assert.deepEqual(
      ways.map((text) => text.trim()),
      ['Select from the list.', 'Find the nearest ones nearby', 'Scan QR code', 'Enter numeric code', 'Help', 'Cancel'],
    );
    await tap(page, 'Select from the list.');
    const search = page.getByPlaceholder('Search');
    await sees(page, 'FC Riverside');
    await search.fill('hill');
    await eventually(async () => assert.equal(await page.getByText('FC Riverside').count(), 0));
    // Two letters would find half the directory: the list stays.
    await search.fill('ri');
    await tap(page, 'Hilltop Athletics');
    await page.locator('qor-login-to-club-form').getByText('Hilltop Athletics').waitFor();
    const searches = gateway.requests({ path: 'public-clubs/app' }).map(({ query }) => query['search']);
    assert.deepEqual(searches, [undefined, 'hill']);
  });

  const geolocation = { latitude: 51.28, longitude: -0.75 };
  journey('around the phone, the nearest first', { geolocation }, async ({ page, gateway, open }) => {
    offer(gateway, 1);
    await open();
    await tap(page, 'Add my club');
    await sees(page, 'Hilltop Athletics');
    const names = await page.locator('qor-club-row').allTextContents();
    assert.deepEqual(
      names.map((name) => name.trim()),
      ['Hilltop Athletics', 'FC Riverside'],
    );
    await dialogStands(page);
    await tap(page, 'Hilltop Athletics');
    await page.locator('qor-login-to-club-form').waitFor();
  });

  journey('by its QR code, and other codes lead nowhere', {}, async ({ page, gateway, open }) => {
    offer(gateway, 2);
    await open();
    await tap(page, 'Add my club');
    await phoneEvent(page, 'scan', { content: `${gateway.url}/nothing-here` });
    await sees(page, "This didn't go right");
    assert.equal(await storedClubs(page), '');

    await tap(page, 'Add my club');
    await phoneEvent(page, 'scan', { content: 'WIFI:S:Clubhouse;T:WPA;P:riverside;;' });
    await sees(page, 'Please try another way');

    await tap(page, 'Add my club');
    await phoneEvent(page, 'scan', { content: `http://${gateway.club().domain_name}` });
    await page.locator('qor-login-to-club-form').getByText('FC Riverside').waitFor();
  });

  journey('some other way without a position', {}, async ({ page, gateway, open }) => {
    offer(gateway, 1);
    await open();
    await tap(page, 'Add my club');
    await sees(page, /location/);
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation({ latitude: 51.46, longitude: -0.3 });
    const again = button(page, 'Enable location').or(button(page, 'Try again'));
    await again.first().click();
    await sees(page, 'FC Riverside');
  });
});
