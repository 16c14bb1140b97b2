import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { inHours, putEvent } from '../events/put-event.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { comeBack } from '../lib/phone.ts';

const DAY = 86_400_000;

/** The phone kept the app with its pages; its user comes back so many days later. */
async function comeBackAfter(days: number, page: Page): Promise<void> {
  await page.clock.setSystemTime(Date.now() + days * DAY);
  await comeBack(page);
}

journey('the next morning the calendar marks the new day', { signedIn: 'ann' }, async ({ page, open }) => {
  const marked = page.locator('[aria-current=date] .number');
  const shows = (days: number) => () =>
    marked.innerText().then((day) => assert.equal(Number(day), new Date(Date.now() + days * DAY).getDate()));
  await page.clock.install();
  await open('/in-club/events');
  await eventually(shows(0));
  await comeBackAfter(1, page);
  await eventually(shows(1));
});

journey('a list that was left open is new the next morning, or stays as it was', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const asked = () => gateway.requests({ method: 'GET', path: /\/events$/ }).length;
  for (const id of [9201, 9202])
    putEvent(gateway, id, { name: `Duty ${id}`, purpose: 'organizing', range: { from: inHours(72), to: inHours(73) } });
  await page.clock.install();
  await open('/in-club/events/organizing');
  await sees(page, 'Duty 9201');
  gateway.remove('events', 9201);

  gateway.answer({ path: 'v2/events?', drop: true, times: 9 });
  const before = asked();
  await comeBackAfter(1, page);
  await eventually(() => assert.ok(asked() > before));
  await sees(page, 'Duty 9201');
  assert.equal(await visible(page, 'Try again').count(), 0);

  gateway.recover();
  await comeBackAfter(2, page);
  await visible(page, 'Duty 9201').waitFor({ state: 'detached' });
  await sees(page, 'Duty 9202');
});
