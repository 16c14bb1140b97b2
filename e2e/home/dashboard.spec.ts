import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { chooseFromMenu, dayInDays, pickDay } from '../events/event-form.ts';
import { inHours, putEvent } from '../events/put-event.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { comeBack } from '../lib/phone.ts';
import { closeDialog, dialog, dialogStands, pullDown, tap } from '../lib/steps.ts';

const PAYMENTS = { method: 'POST', path: 'aggregations/payments' };

/** What the tiles say, from left to right. */
const tiles = (page: Page): Promise<string[]> =>
  page
    .locator('qor-summary-tile a')
    .evaluateAll((links) => links.map((link) => link.textContent?.trim().replace(/\s/g, ' ') ?? ''));

/** One that has begun long ago is the first at any time of the day. */
const firstEvent = (page: Page) => page.locator('qor-closest-events-list qor-event-item').first();

/** How far down the user sees it: as it was drawn, not as it stands between two drawings. */
const drawnAt = (locator: Locator): Promise<number> =>
  locator.evaluate(
    (element) =>
      new Promise<number>((resolve) => {
        const observer = new IntersectionObserver(([{ boundingClientRect }]) => {
          observer.disconnect();
          resolve(Math.round(boundingClientRect.y));
        });
        observer.observe(element);
      }),
  );

journey('each block of the home page comes and fails alone', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  gateway.answer({ ...PAYMENTS, status: 500 });
  gateway.answer({ path: 'banners?', status: 403, body: { error: 'Unauthorized' }, times: 50 });
  gateway.answer({ path: 'event-types', status: 500 });
  for (const path of ['places', '/teams?']) gateway.answer({ path, status: 500, times: 50 });
  await open('/in-club/dashboard');
  await eventually(async () => assert.equal((await tiles(page)).length, 3));
  await sees(page, 'Try again');
  assert.match(page.url(), /dashboard$/);
  assert.equal(await page.locator('ion-toast').count(), 0);

  await pullDown(page);
  await firstEvent(page).waitFor();
  await eventually(async () => assert.match((await tiles(page)).join(), /^177 £,in 2 wks\.,1 req\.,\d+%$/));
});

journey('what the club keeps from a member is left out', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  gateway.put('users', 7, { rights: { modules: {} } });
  await open('/in-club/dashboard');
  await sees(page, 'About us');
  await open('/in-club/boards/teams/5');
  await page.locator('qor-post').first().waitFor();
  assert.equal(await visible(page, 'Try again').count(), 0);
  assert.deepEqual(gateway.requests({ path: 'v2/events' }), []);
});

journey('what comes late moves no event under the finger', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/dashboard');
  await sees(page, 'Unread posts');
  await eventually(async () => assert.ok(await page.locator('qor-banner img').first().isVisible()));
  const before = await drawnAt(firstEvent(page));

  for (const path of ['members/', 'aggregations', 'banners?', 'images/8'])
    gateway.answer({ path, delay: 1500, times: 9 });
  await page.reload();
  await firstEvent(page).waitFor();
  const places = new Set<number>();
  await eventually(async () => {
    places.add(await drawnAt(firstEvent(page)));
    assert.equal((await tiles(page)).length, 4);
  });
  const moved = [...places].filter((y) => Math.abs(y - before) > 1);
  assert.deepEqual(moved, [], `it stood at ${before}`);
});

journey('no event waits for names, or moves when they come', { signedIn: 'ann', width: 320 }, async (stage) => {
  const { page, gateway, open } = stage;
  const range = { from: inHours(1), to: inHours(50) };
  putEvent(gateway, 9001, { name: 'Camp', place_id: 4, team_ids: [], is_for_club: true, range });
  for (const path of ['v2/places', 'v2/teams?']) gateway.answer({ path, delay: 4000, times: 9 });
  await open('/in-club/dashboard');
  const camp = page.locator('qor-closest-events-list qor-event-item', { hasText: 'Camp' });
  const next = camp.locator('xpath=following::qor-event-item').first();
  const between = async () => (await drawnAt(next)) - (await drawnAt(camp));
  await camp.getByRole('button').waitFor();
  await next.waitFor();
  const before = await between();
  assert.doesNotMatch(await camp.innerText(), /School hall/);
  await camp.getByText('School hall').last().waitFor();
  assert.ok(Math.abs((await between()) - before) <= 1);
});

journey('an event that was moved stands in its new place in the list', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  putEvent(gateway, 9001, {
    name: 'Warm-up',
    team_ids: [3, 5, 9, 12],
    range: { from: inHours(0.2), to: inHours(0.3) },
  });
  putEvent(gateway, 9002, {
    name: 'Sprints',
    team_ids: [3, 5, 9, 12],
    range: { from: inHours(0.25), to: inHours(0.3) },
  });
  const order = async () =>
    (await page.locator('qor-closest-events-list qor-event-item').allInnerTexts())
      .flatMap((text) => text.match(/Warm-up|Sprints/) ?? [])
      .join();
  await open('/in-club/dashboard');
  await eventually(async () => assert.equal(await order(), 'Warm-up,Sprints'));
  await visible(page, 'Warm-up').click();
  await chooseFromMenu(page, 'Edit');
  await pickDay(page, 'Starts', dayInDays(7));
  await tap(page, 'Edit');
  await dialog(page).waitFor({ state: 'detached' });
  await page.goBack();
  await eventually(async () => assert.equal(await order(), 'Sprints'));
});

journey('an event that was moved never shows its former place', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  putEvent(gateway, 9001, { name: 'Run', place_id: 1, range: { from: inHours(-12), to: inHours(2) } });
  await open('/in-club/dashboard');
  await firstEvent(page).getByText('Main pitch').last().waitFor();
  await comeBack(page, () => {
    gateway.answer({ path: 'v2/places', delay: 3000, times: 9 });
    gateway.put('events', 9001, { name: 'Run in the hall', place_id: 4 });
  });
  await firstEvent(page).getByText('Run in the hall').last().waitFor();
  assert.doesNotMatch(await firstEvent(page).innerText(), /Main pitch/);
  await firstEvent(page).getByText('School hall').last().waitFor();
});

journey('no list goes on offering an event that is gone', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  putEvent(gateway, 9001, { name: 'Run', range: { from: inHours(1), to: inHours(2) } });
  await open('/in-club/dashboard');
  await visible(page, 'Run').waitFor();
  gateway.remove('events', 9001);
  await visible(page, 'Run').click();
  await sees(page, 'Dead end');
  await page.getByRole('button', { name: 'OK' }).last().click();
  await firstEvent(page).filter({ hasNotText: 'Run', visible: true }).waitFor();
});

journey('all badges share the answers to one question', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  const inbox = page.locator('ion-tab-button', { hasText: 'Inbox' });
  await open();
  await page.locator('qor-team-row').getByText('2', { exact: true }).waitFor();
  await inbox.getByText(/^\d+$/).waitFor();
  await eventually(() => assert.equal(gateway.requests({ method: 'SUBSCRIBE' }).length, 2));
  const body = {
    total_notifications: 41,
    member_notifications: [{ member_id: 71, count: 41 }],
    team_posts: [{ team_id: 5, count: 7 }],
  };
  await comeBack(page, () => gateway.answer({ path: 'overviews/new-counts', status: 200, body, times: 99 }));
  await page.locator('qor-team-row').getByText('7', { exact: true }).waitFor();
  await inbox.getByText(/^4\d$/).waitFor();
  const log = gateway.requests({ path: /socket|overviews/ });
  const connected = log.findLastIndex(({ method }) => method === 'CONNECT');
  assert.equal(log.slice(connected).filter(({ method }) => method === 'GET').length, 1);
});

journey('an iPhone shows that a pulled page loads', { signedIn: 'ann', iphone: true }, async (stage) => {
  const { page, gateway, open } = stage;
  await open();
  await sees(page, 'Unread posts');
  gateway.answer({ path: 'v2/', delay: 3000, times: 99 });
  await pullDown(page);
  await page.locator('ion-refresher.refresher-refreshing').waitFor();
  await eventually(async () => {
    const [spinner, logo] = await Promise.all(
      ['ion-refresher ion-spinner', 'qor-member-profile-hero'].map((name) => page.locator(name).boundingBox()),
    );
    assert.ok(spinner && logo && spinner.y + spinner.height <= logo.y, JSON.stringify({ spinner, logo }));
  });
});

journey('a picture that is lost never looks broken', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  const headers = { 'content-type': 'text/html' };
  for (const path of ['images', 'logo'])
    gateway.answer({ path, status: 200, headers, body: 'Sign in to the network of the hall.', times: 50 });
  await open('/in-club/dashboard');
  await sees(page, 'About us');
  await eventually(async () => assert.equal(await page.locator('.held, qor-banner img').count(), 0));
  const broken = await page
    .locator('img')
    .evaluateAll((images) =>
      (images as HTMLImageElement[]).filter(
        (image) => !image.naturalWidth && image.checkVisibility({ visibilityProperty: true }),
      ),
    );
  assert.equal(broken.length, 0);
});

journey('the home page learns what was done elsewhere', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/dashboard');
  await eventually(async () => assert.equal((await tiles(page))[0], '177 £'));
  const asked = gateway.requests(PAYMENTS).length;
  await page.locator('ion-tab-button', { hasText: 'Events' }).click();
  await page.locator('qor-summary-tile').first().waitFor({ state: 'hidden' });
  gateway.send('club.12.member.71', '.old.payment', {});
  await comeBack(page);
  assert.equal(gateway.requests(PAYMENTS).length, asked, 'hidden, it asks for nothing');
  await page.locator('ion-tab-button', { hasText: 'Dashboard' }).click();
  await eventually(() => assert.ok(gateway.requests(PAYMENTS).length > asked));
});

journey('a training is answered from the home page', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  putEvent(gateway, 9001, { name: 'Sprints', event_type_id: 1, range: { from: inHours(1), to: inHours(2) } });
  await open('/in-club/dashboard');
  await page.locator('qor-event-item', { hasText: 'Sprints' }).getByRole('button').click();
  await page.getByRole('radio', { name: 'Coming', exact: true }).click();
  await sees(page, 'Attendance saved');
  assert.equal(gateway.requests({ method: 'POST', path: 'event-attendances' }).length, 1);
});

journey('impatient fingers open one dialog', { signedIn: 'ann' }, async ({ page, open }) => {
  await open('/in-club/dashboard');
  const action = visible(page, 'About us');
  await action.scrollIntoViewIfNeeded();
  await action.dblclick();
  await dialogStands(page);
  assert.equal(await page.locator('ion-modal').count(), 1);
  await closeDialog(page);
  await action.click();
  await dialogStands(page);
});

journey('a lost line is told to who wants to invite somebody', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/dashboard');
  const action = visible(page, 'Invite new member');
  await action.waitFor();
  gateway.answer({ path: 'referral_url', drop: true, times: 20 });
  await action.click();
  await sees(page, "This didn't go right");
  assert.equal(await page.locator('ion-modal').count(), 0);
});

journey('a birthday, and data that have to be checked today', { signedIn: 'bob' }, async ({ page, gateway, open }) => {
  const today = new Date();
  const day = [today.getMonth() + 1, today.getDate()].map((part) => String(part).padStart(2, '0')).join('-');
  gateway.put('members', 81, {
    birthdate: `1996-${day}`,
    personal_data_check: { is_required: false, valid_until: `${today.getFullYear() - 1}-06-01 00:00:00` },
  });
  await open('/in-club/dashboard');
  await sees(page, 'Happy Birthday!');
  await visible(page, /required to do today/).click();
  await page.waitForURL(/profile$/);
});
