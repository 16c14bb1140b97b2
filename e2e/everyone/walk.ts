import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { findBarriers } from '../lib/barriers.ts';
import { type JourneyOptions, type Stage, journey } from '../lib/journey.ts';
import { findNameless } from '../lib/nameless.ts';
import { findMisfits } from './find-misfits.ts';

/** Calls `look` at each screen, with its name. */
type Visit = (stage: Stage, look: (screen: string) => Promise<void>) => Promise<void>;

/** Tabs belong to no part of the page. */
const IGNORED = ['region'];
const WIDTHS = [320, 390];

/**
 * Goes through some of the app's screens, and looks at each for barriers, for what says too little to whoever listens, and
 * for texts at twice their size that don't fit.
 */
export function walk(name: string, options: JourneyOptions, visit: Visit): void {
  journey(`everybody can use ${name}`, { timeout: 300_000, ...options }, async (stage) => {
    const findings: string[] = [];
    await visit(stage, async (screen) => {
      for (const barrier of await findBarriersInBothLights(stage.page)) findings.push(`${screen}, ${barrier}`);
      for (const nameless of await findNameless(stage.page)) findings.push(`${screen}, ${nameless}`);
      for (const misfit of await findMisfitsOfLargeTexts(stage.page)) findings.push(`${screen}, ${misfit}`);
    });
    assert.deepEqual(findings, []);
  });
}

async function findMisfitsOfLargeTexts(page: Page): Promise<string[]> {
  const size = page.viewportSize() ?? { width: 390, height: 844 };
  await enlargeTexts(page, '200%');
  const findings: string[] = [];
  for (const width of WIDTHS) {
    await page.setViewportSize({ width, height: 844 });
    for (const misfit of await findMisfits(page)) findings.push(`${width} px: ${misfit}`);
  }
  await enlargeTexts(page, '');
  await page.setViewportSize(size);
  return findings;
}

/** As the phone's own setting does it: everything measured in rem grows. */
const enlargeTexts = (page: Page, size: string): Promise<void> =>
  page.evaluate((fontSize) => void document.documentElement.style.setProperty('font-size', fontSize), size);

async function findBarriersInBothLights(page: Page): Promise<string[]> {
  const findings: string[] = [];
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    await comesToRest(page);
    // Names and roles are the same in the dark, colours are not.
    const options = colorScheme === 'dark' ? { only: ['color-contrast'] } : { ignored: IGNORED };
    for (const barrier of await findBarriers(page, options)) findings.push(`${colorScheme}: ${barrier}`);
  }
  await page.emulateMedia({ colorScheme: 'light' });
  return findings;
}

/** The toolkit's elements fade from one colour to the next, in their shadow trees; half a fade can't be read. */
async function comesToRest(page: Page): Promise<void> {
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))));
  await page.waitForFunction(() => {
    const shadows = [...document.querySelectorAll('*')].flatMap(({ shadowRoot }) => shadowRoot ?? []);
    return [document, ...shadows]
      .flatMap((root) => root.getAnimations())
      .every(({ playState, effect }) => playState !== 'running' || effect?.getTiming().iterations === Infinity);
  });
}
