import type { Page } from 'playwright-core';
import { slowDown } from './old-phone.ts';

/** Pixels in a frame: faster than a finger can throw the list. */
const STEP = 300;

/** How long each frame took, from the end of a list that holds at least `count` elements with this selector up to its start. */
export async function scrollUp(page: Page, selector: string, count: number): Promise<number[]> {
  const content = page.locator('ion-content [part=scroll]').last();
  await page.waitForFunction(isLoaded, { selector, count }, { polling: 100, timeout: 120_000 });
  const devtools = await slowDown(page);
  const frames = await content.evaluate(measureFrames, STEP);
  await devtools.detach();
  return frames;
}

/**
 * The longest frame of several rounds. What the app makes slow is slow at the same place each time; the rest is the
 * machine's.
 */
export const longestFrame = (rounds: readonly number[][]): number =>
  Math.max(...rounds[0].map((_, index) => Math.min(...rounds.map((round) => round[index] ?? Infinity))));

/** Runs in the page: asks for more until all are there. */
function isLoaded({ selector, count }: { selector: string; count: number }): boolean {
  const content = [...document.querySelectorAll('ion-content')].at(-1)?.shadowRoot?.querySelector('[part=scroll]');
  content?.scrollTo(0, content.scrollHeight);
  return document.querySelectorAll(selector).length >= count;
}

/** Runs in the page. */
async function measureFrames(content: Element, step: number): Promise<number[]> {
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
