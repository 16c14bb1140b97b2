import { openPhone } from '../e2e/lib/phone.ts';
import { slowDown } from './old-phone.ts';
import type { Stage } from './stage.ts';

const ROUNDS = 9;

/**
 * Milliseconds in which an old phone draws 3,000 plain rows: what the app's own frames are measured against. The browser slows
 * itself down in steps of 17 ms, so that fewer rows would measure another time in each run.
 */
export async function plainFrame({ browser, barePage }: Stage): Promise<number> {
  const page = await openPhone(browser);
  await page.goto(barePage.url);
  await page.locator('ion-item').first().waitFor();
  await slowDown(page);
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) rounds.push(await page.evaluate(drawRows));
  await page.context().close();
  return Math.min(...rounds);
}

/** Runs in the page. */
async function drawRows(): Promise<number> {
  const nextFrame = (): Promise<number> => new Promise(requestAnimationFrame);
  const list = document.createElement('ul');
  const start = await nextFrame();
  for (let number = 1; number <= 3000; number++)
    list.appendChild(document.createElement('li')).textContent = `Row ${number}`;
  document.body.replaceChildren(list);
  const end = await nextFrame();
  list.remove();
  return end - start;
}
