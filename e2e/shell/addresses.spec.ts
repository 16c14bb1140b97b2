import assert from 'node:assert/strict';
import { describe } from 'node:test';
import { eventually, journey, sees } from '../lib/journey.ts';

describe('addresses in the club', () => {
  const addresses: [typed: string, shown: string][] = [
    ['/', '/in-club/dashboard'],
    ['/in-club/teams/5/posts/9', '/in-club/boards/teams/5/posts/9'],
    ['/in-club/teams/search', '/in-club/boards/teams/search'],
    ['/in-club/boards', '/in-club/boards/teams'],
    ['/in-club/show-event/7', '/in-club/events/show-event/7'],
    ['/in-club/notifications', '/in-club/inbox/notifications'],
    ['/in-club/nonsense', '/in-club/not-implemented'],
    ['/club/posts/5', '/in-club/not-implemented'],
    ['/errors/not-found', '/in-club/not-found'],
    ['/login?returnUrl=x', '/in-club/dashboard'],
  ];
  journey('lead where they should', { signedIn: 'bob' }, async ({ page, open }) => {
    for (const [typed, shown] of addresses) {
      await open(typed);
      await eventually(() => assert.equal(new URL(page.url()).pathname, shown, typed));
    }
  });

  journey('keep each tab where it was left', { signedIn: 'bob' }, async ({ page, open }) => {
    await open('/in-club/boards/teams/5');
    await page.getByRole('tab', { name: 'Events' }).click();
    await eventually(() => assert.match(page.url(), /events$/));
    await page.getByRole('tab', { name: 'Walls' }).click();
    await eventually(() => assert.match(page.url(), /boards\/teams\/5$/));
    await page.getByRole('tab', { name: 'Walls' }).click();
    await eventually(() => assert.match(page.url(), /boards\/teams$/));
  });

  journey('two quick taps on the own name lead to the clubs', { signedIn: 'bob' }, async ({ page, open }) => {
    await open();
    const ownTab = page.getByRole('tab', { name: 'Bob' });
    await ownTab.dblclick();
    await eventually(() => assert.match(page.url(), /club-manager$/));
  });

  journey('without a club lead to the first page of a fresh phone', {}, async ({ page, open }) => {
    await open('/in-club/events');
    await eventually(() => assert.equal(new URL(page.url()).pathname, '/public/starter'));
    await page.getByRole('heading').first().waitFor();
  });

  journey('an unknown page says so and shows the way back', { signedIn: 'bob' }, async ({ page, open }) => {
    await open('/in-club/nonsense');
    await sees(page, "You can't find this in the app");
    await page.getByRole('button', { name: 'Dashboard' }).click();
    await eventually(() => assert.match(page.url(), /dashboard$/));
  });
});
