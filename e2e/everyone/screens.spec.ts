import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { findBarriers } from '../lib/barriers.ts';
import { journey } from '../lib/journey.ts';
import { WALKS } from './screens.ts';

/** Tabs belong to no part of the page. */
const IGNORED = ['region'];

for (const [name, { options, visit }] of Object.entries(WALKS))
  journey(`everybody can use ${name}`, options, async (stage) => {
    const { page } = stage;
    const findings: string[] = [];
    await visit(stage, async (screen) => {
      for (const colorScheme of ['light', 'dark'] as const) {
        await page.emulateMedia({ colorScheme });
        await comesToRest(page);
        // Names and roles are the same in the dark, colours are not.
        const options = colorScheme === 'dark' ? { only: ['color-contrast'] } : { ignored: IGNORED };
        for (const barrier of await findBarriers(page, options)) findings.push(`${screen}, ${colorScheme}: ${barrier}`);
      }
      await page.emulateMedia({ colorScheme: 'light' });
    });
    assert.deepEqual(findings, []);
  });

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
