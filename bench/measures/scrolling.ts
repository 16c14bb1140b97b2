import type { Page } from 'playwright-core';
import { openPhone } from '../../e2e/lib/phone.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import type { Row } from '../row.ts';
import type { Stage } from '../stage.ts';

/** An old phone. */
const SLOWDOWN = 4;
const ROUNDS = 3;
const COUNT = 2000;
/** Pixels in a frame: faster than a finger can throw the list. */
const STEP = 300;

/** From the last of many records up to the first. */
export async function measure({ browser, app }: Stage): Promise<Row[]> {
  app.reset();
  const page = await openPhone(browser);
  await storeLogins(page, app, [{ person: 'max' }]);
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.goto(`${app.url}/gallery/endless-list?size=500`);
    rounds.push(await scroll(page));
  }
  await page.context().close();
  // What the app makes slow is slow at the same place each time; the rest is the machine's.
  const frames = rounds[0].map((_, index) => Math.min(...rounds.map((round) => round[index] ?? Infinity)));
  return [
    {
      what: `longest frame while scrolling through ${COUNT.toLocaleString('en')} records`,
      measured: Math.max(...frames),
      limit: 100,
      unit: 'ms',
    },
  ];
}

/** How long each frame took. */
async function scroll(page: Page): Promise<number[]> {
  const content = page.locator('ion-content [part=scroll]').first();
  await page.waitForFunction(isLoaded, COUNT, { polling: 100, timeout: 60_000 });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const frames = await content.evaluate(scrollUp, STEP);
  await devtools.detach();
  return frames;
}

/** Runs in the page: asks for more until all are there. */
function isLoaded(count: number): boolean {
  const content = document.querySelector('ion-content')?.shadowRoot?.querySelector('[part=scroll]');
  content?.scrollTo(0, content.scrollHeight);
  return document.querySelectorAll('qor-detail-item').length === count;
}

/** Runs in the page. */
async function scrollUp(content: Element, step: number): Promise<number[]> {
  const nextFrame = (): Promise<number> => new Promise(requestAnimationFrame);
  const frames: number[] = [];
  let last = await nextFrame();
  while (content.scrollTop > 0) {
    content.scrollBy(0, -step);
    const now = await nextFrame();
    frames.push(now - last);
    last = now;
  }
  return frames;
}
