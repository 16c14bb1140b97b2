import type { Page } from 'playwright-core';
import type { DemoGateway } from '../../e2e/lib/demo-gateway.ts';
import { openPhone } from '../../e2e/lib/phone.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import { slowDown } from '../old-phone.ts';
import { openPage } from '../open-page.ts';
import { type Row, median } from '../row.ts';
import type { Stage } from '../stage.ts';

const TRIALS = 3;
/** Milliseconds that the gateway takes for each answer. */
const DELAY = 50;

/** Milliseconds that people look at a page before they go on to one they have seen. */
const LOOK = 2000;

/** What people come for, by tab from left to right. */
const CONTENT = [
  'qor-dashboard-page qor-event-item',
  'qor-teams-index-page qor-team-row',
  'qor-event-calendar .event',
  'qor-notification-item',
  'qor-profile-settings-page ion-item',
];

/**
 * Counts are asked for again once live events come: nobody knows what has happened before. Banners come with each page,
 * as the club changes them.
 */
const ASKED_AGAIN = /(overviews\/new-counts|mailing-messages|banners) /;

/** A parent goes through all tabs, and through them again. */
export async function measure({ browser, app, barePage }: Stage): Promise<Row[]> {
  const bare: number[] = [];
  const first: number[] = [];
  const again: number[] = [];
  const repeated: number[] = [];
  for (let trial = 1; trial <= TRIALS; trial++) {
    bare.push((await openPage(browser, barePage, { until: 'ion-item' })).milliseconds);
    app.reset();
    const page = await openPhone(browser);
    await storeLogins(page, app, [{ person: 'ann' }]);
    app.answer({ path: '/api/', delay: DELAY, times: Infinity });
    await page.goto(app.url);
    await page.locator(CONTENT[0]).first().waitFor();
    await page.waitForLoadState('networkidle');
    const devtools = await slowDown(page);
    first.push(Math.max(...(await goThroughTabs(page)).slice(0, -1)));
    await page.waitForTimeout(LOOK);
    repeated.push(countRepeated(app));
    again.push(Math.max(...(await goThroughTabs(page))));
    await devtools.detach();
    await page.context().close();
  }
  app.reset();
  return [
    {
      what: 'from a tap on a tab to its content, against a bare page',
      measured: median(first) / median(bare),
      limit: 1,
      unit: 'times',
    },
    { what: 'the same when coming back', measured: median(again) / median(bare), limit: 0.2, unit: 'times' },
    { what: 'requests asked twice on the way', measured: Math.max(...repeated), limit: 0, unit: 'requests' },
  ];
}

/** How long each tab took, the first one last. */
const goThroughTabs = (page: Page): Promise<number[]> => page.evaluate(tapTabs, CONTENT);

function countRepeated(app: DemoGateway): number {
  const asked = app
    .requests({ path: '/api/' })
    .map(({ method, path, query, body }) => `${method} ${path} ${JSON.stringify([query, body])}`)
    .filter((request) => !ASKED_AGAIN.test(request));
  return asked.length - new Set(asked).size;
}

/** Runs in the page. */
async function tapTabs(contents: readonly string[]): Promise<number[]> {
  const nextFrame = () => new Promise(requestAnimationFrame);
  const isShown = (element: Element) => {
    // Asked for its place, a page beneath would be laid out for the answer.
    if (!element.checkVisibility()) return false;
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  };
  const times: number[] = [];
  for (const index of [1, 2, 3, 4, 0]) {
    const start = performance.now();
    document.querySelectorAll<HTMLElement>('ion-tab-button')[index].click();
    while (![...document.querySelectorAll(contents[index])].some(isShown)) await nextFrame();
    times.push(performance.now() - start);
    // Two quick taps on the last tab mean something else.
    await new Promise((resolve) => setTimeout(resolve, 150));
  }
  return times;
}
