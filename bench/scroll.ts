import type { Page } from 'playwright-core';
import { copiesAnswers, slowDown } from './old-phone.ts';

/** Pixels in a frame: faster than a finger can throw the list. */
const STEP = 300;

/** How long each frame took, from the end of a list that holds at least `count` elements with this selector up to its start. */
export async function scrollUp(page: Page, selector: string, count: number): Promise<number[]> {
  await page.waitForFunction(isLoaded, { selector, count }, { polling: 100, timeout: 120_000 });
  return onOldPhone(page, () => contentOf(page).evaluate(measureFrames, { step: -STEP }));
}

/** The same from the start on, with all that comes on the way, until there are so many. */
export async function scrollDown(page: Page, selector: string, count: number): Promise<number[]> {
  await page.locator(selector).first().waitFor();
  return onOldPhone(page, () => contentOf(page).evaluate(measureFrames, { step: STEP, until: { selector, count } }));
}

const contentOf = (page: Page) => page.locator('ion-content [part=scroll]').last();

async function onOldPhone<T>(page: Page, measure: () => Promise<T>): Promise<T> {
  const devtools = await slowDown(page);
  await copiesAnswers(page, false);
  const measured = await measure();
  await copiesAnswers(page, true);
  await devtools.detach();
  return measured;
}

/**
 * The longest frame of several rounds. What the app makes slow is slow at the same place each time; the rest is the
 * machine's.
 */
export const longestFrame = (rounds: readonly number[][]): number =>
  Math.max(...rounds[0].map((_, index) => Math.min(...rounds.map((round) => round[index] ?? Infinity))));

/** The same where records arrive on the way: never at the same frame, so whole rounds are compared. */
export const longestFrameOfBestRound = (rounds: readonly number[][]): number =>
  Math.min(...rounds.map((round) => Math.max(...round)));

/** Runs in the page: asks for more until all are there. */
function isLoaded({ selector, count }: { selector: string; count: number }): boolean {
  const content = [...document.querySelectorAll('ion-content')].at(-1)?.shadowRoot?.querySelector('[part=scroll]');
  content?.scrollTo(0, content.scrollHeight);
  return document.querySelectorAll(selector).length >= count;
}

interface Way {
  /** Pixels in a frame; upwards when negative. */
  step: number;
  /** Without it the way ends at the top. */
  until?: { selector: string; count: number };
}

/** Runs in the page. */
async function measureFrames(content: Element, { step, until }: Way): Promise<number[]> {
  const nextFrame = (): Promise<number> => new Promise(requestAnimationFrame);
  const isThere = (): boolean =>
    until ? document.querySelectorAll(until.selector).length >= until.count : content.scrollTop <= 0;
  const frames: number[] = [];
  let last = await nextFrame();
  while (!isThere()) {
    content.scrollBy(0, step);
    const now = await nextFrame();
    frames.push(now - last);
    last = now;
  }
  return frames;
}
