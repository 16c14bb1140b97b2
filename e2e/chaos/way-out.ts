import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually } from '../lib/journey.ts';
import { pressBack } from '../lib/phone.ts';

const LAYERS =
  'ion-modal, ion-alert, ion-action-sheet, ion-popover, ion-loading, .cdk-overlay-backdrop, qor-barcode-scanner-overlay';
const MOST_LAYERS = 12;
/** Milliseconds. */
const STEP = 5000;

/** The back button leads out of everything that lies over the page, and leaves a page that can be used. */
export const findsWayOut = (page: Page): Promise<void> =>
  eventually(async () => {
    // A dialog may still be on its way.
    await leaveLayers(page);
    assert.deepEqual(await page.evaluate(faultsOfPage), []);
  });

async function leaveLayers(page: Page): Promise<void> {
  for (let presses = 0; presses < MOST_LAYERS; presses++) {
    const before = await layersOn(page);
    if (!before.length) return;
    // Whoever has typed something is asked before it is lost, and says yes; a post is kept as a draft.
    const question = page.getByRole('alertdialog').filter({ hasText: /Are you sure to leave|save the post/ });
    // It goes by itself, too, with a form that has arrived meanwhile.
    if (await question.count())
      await question
        .getByRole('button')
        .last()
        .tap({ timeout: STEP })
        .catch(() => undefined);
    else await pressBack(page);
    await eventually(async () => {
      const left = await layersOn(page);
      assert.notDeepEqual(left, before, `The back button doesn't lead out of ${before.at(-1)}`);
    }, STEP);
  }
}

const layersOn = (page: Page): Promise<string[]> =>
  page
    .locator(LAYERS)
    .filter({ visible: true })
    .evaluateAll((layers) =>
      layers.map(({ id, localName, textContent }) => `${localName} ${id} ${textContent.trim().slice(0, 50)}`),
    );

/** Runs in the page: what keeps the user from it though nothing lies over it. */
function faultsOfPage(): string[] {
  const faults: string[] = [];
  const content = [...document.querySelectorAll<HTMLElement>('ion-content')].findLast(
    (one) => one.checkVisibility() && !one.closest('.ion-page-hidden, ion-modal'),
  );
  const main = content?.shadowRoot?.querySelector('[part=scroll]');
  if (main && getComputedStyle(main).overflowY === 'hidden' && main.scrollHeight > main.clientHeight + 2)
    faults.push('The page can not be scrolled.');
  if (document.body.matches('.backdrop-no-scroll')) faults.push('The page is held as if something lay over it.');
  if (content?.closest('[inert], [aria-hidden=true]')) faults.push('The page is hidden from screen readers.');
  const middle = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  if (content && middle && !content.parentElement?.contains(middle))
    faults.push(`Something lies over the page: ${middle.outerHTML.slice(0, 200)}`);
  const hasTabs = location.pathname.startsWith('/in-club/') && document.querySelector('ion-tabs');
  if (hasTabs && !document.querySelector('ion-tab-bar')?.checkVisibility()) faults.push('The tab bar is gone.');
  return faults;
}
