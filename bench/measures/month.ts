import type { Page } from 'playwright-core';
import { openPhone } from '../../e2e/lib/phone.ts';
import type { DemoGateway } from '../../e2e/lib/demo-gateway.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import { dateTimeText } from '../../gateway/core/dates.ts';
import { EVENT_DEFAULTS } from '../../gateway/data/events.ts';
import { copiesAnswers, slowDown } from '../old-phone.ts';
import { openPage } from '../open-page.ts';
import { plainFrame } from '../plain-frame.ts';
import type { Row } from '../row.ts';
import type { Stage } from '../stage.ts';

const ROUNDS = 5;
const COUNT = 300;
/** Weeks are filled from the first to the last. */
const LATE_WEEK = 'qor-event-calendar .week:nth-child(5) .more';

/** The calendar of somebody who is in every team. */
export async function measure(stage: Stage): Promise<Row[]> {
  const { browser, app, barePage } = stage;
  const plain = await plainFrame(stage);
  app.reset();
  fillMonths(app);
  const bare: number[] = [];
  const opening: number[] = [];
  const reading: number[] = [];
  const requests: number[] = [];
  const swiping: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    bare.push((await openPage(browser, barePage, { until: 'ion-item' })).milliseconds);
    const page = await openPhone(browser);
    await storeLogins(page, app, [{ person: 'max' }]);
    await page.goto(app.url);
    await slowDown(page);
    await showsHome(page);
    await copiesAnswers(page, false);
    const before = app.requests().length;
    const frames = page.evaluate(longestFrameUntil, LATE_WEEK);
    opening.push(await openMonth(page));
    reading.push(await frames);
    const asked = app.requests().slice(before);
    requests.push(asked.filter(({ path }) => path.startsWith('/api/')).length);
    swiping.push(await swipe(page));
    await page.context().close();
  }
  app.reset();
  // What the app makes slow is slow each time; the rest is the machine's.
  return [
    {
      what: `from a tap on "Events" to a month with ${COUNT} of them, against a bare page`,
      measured: Math.min(...opening) / Math.min(...bare),
      limit: 4,
      unit: 'times',
    },
    {
      what: `requests for ${COUNT} events with their types, places and teams`,
      measured: Math.min(...requests),
      limit: 4,
      unit: 'requests',
    },
    {
      what: 'longest frame while they are read and drawn, against 3,000 plain rows',
      measured: Math.min(...reading) / plain,
      limit: 1,
      unit: 'times',
    },
    {
      what: 'longest frame while swiping to the next month, against 3,000 plain rows',
      measured: Math.min(...swiping) / plain,
      limit: 1,
      unit: 'times',
    },
  ];
}

function fillMonths(app: DemoGateway): void {
  const today = new Date();
  for (let index = 0; index < 2 * COUNT; index++) {
    const month = today.getMonth() + (index % 2);
    const at = (hour: number) => dateTimeText(new Date(today.getFullYear(), month, 1 + ((index >> 1) % 28), hour));
    const range = { from: at(8 + (index % 11)), to: at(9 + (index % 11)) };
    app.put('events', 5000 + index, {
      ...EVENT_DEFAULTS,
      name: `Match ${index}`,
      event_type_id: 2,
      team_ids: [5],
      range,
    });
  }
}

/** The dashboard comes first, with all that it asks for. */
async function showsHome(page: Page): Promise<void> {
  await page.locator('qor-event-item').first().waitFor();
  await page.waitForLoadState('networkidle');
}

async function openMonth(page: Page): Promise<number> {
  const start = performance.now();
  await page.locator('ion-tab-button').nth(2).click();
  await page.locator(LATE_WEEK).first().waitFor();
  return performance.now() - start;
}

async function swipe(page: Page): Promise<number> {
  const title = await page.locator('qor-event-calendar-header h2').textContent();
  const frames = page.evaluate(longestFrameUntilNextMonth, title);
  const { x, y } = (await page.locator('qor-event-calendar .day').nth(12).boundingBox()) ?? { x: 300, y: 300 };
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 200, y, { steps: 15 });
  await page.mouse.up();
  return frames;
}

/** Runs in the page, until an element stands. */
async function longestFrameUntil(selector: string): Promise<number> {
  const nextFrame = (): Promise<number> => new Promise(requestAnimationFrame);
  let [longest, last] = [0, await nextFrame()];
  while (!document.querySelector(selector)) {
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}

/** Runs in the page, until another month has taken the place of this one. */
async function longestFrameUntilNextMonth(title: string | null): Promise<number> {
  const nextFrame = (): Promise<number> => new Promise(requestAnimationFrame);
  const isThere = () => document.querySelector('qor-event-calendar-header h2')?.textContent !== title;
  let [longest, last] = [0, await nextFrame()];
  while (!isThere()) {
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}
