import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type axe from 'axe-core';
import type { Page } from 'playwright-core';
import { journey } from '../lib/journey.ts';

const axeSource = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** The narrow phones belong to the club whose colours can hardly be read. */
const PHONES = [
  { name: 'light', dark: false, width: 390, colors: 'default' },
  { name: 'dark', dark: true, width: 390, colors: 'riverside' },
  { name: 'light, narrow, in unlucky colours', dark: false, width: 320, colors: 'unlucky' },
  { name: 'dark, narrow, in unlucky colours', dark: true, width: 320, colors: 'unlucky' },
];

/** One of the typed values is of a type that nobody knows. */
const EXPECTED_REPORT = 'type "Something<new>"';

const AXE_RULES = {
  // The app's page forbids zooming: texts follow the size that is set on the phone.
  'meta-viewport': { enabled: false },
  // Browsers let the keyboard scroll a page without anything to focus.
  'scrollable-region-focusable': { enabled: false },
  // Some examples are whole pages, inside the gallery's own.
  'landmark-main-is-top-level': { enabled: false },
  'landmark-no-duplicate-main': { enabled: false },
  'landmark-unique': { enabled: false },
};

for (const { name, colors, ...phone } of PHONES) {
  journey(`every page of the gallery is sound: ${name}`, { ...phone, signedIn: 'max' }, async ({ page, open }) => {
    const findings: string[] = [];
    page.on('pageerror', (error) => findings.push(error.message));
    page.on('console', (message) => {
      if (message.type() === 'error' && !message.text().includes(EXPECTED_REPORT)) findings.push(message.text());
    });

    await open(`/gallery?colors=${colors}`);
    const links = page.locator('qor-gallery-index a');
    await links.first().waitFor();
    await page.evaluate(axeSource);
    const titles = await links.allTextContents();

    const report: string[] = [];
    for (const title of titles) {
      await page.getByRole('link', { name: title, exact: true }).click();
      await page.locator('qor-gallery-index').waitFor({ state: 'detached' });
      // A video frame of another host may never answer.
      await page.waitForLoadState('networkidle', { timeout: 2000 }).catch(() => undefined);
      findings.push(...(await overflowing(page)), ...(await inaccessible(page)));
      report.push(...findings.splice(0).map((finding) => `${title}: ${finding}`));
      await page.goBack();
    }
    assert.deepEqual(report, []);
  });
}

/** Elements that stick out of the page. */
function overflowing(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const scrollsSideways = (element: Element | null): boolean =>
      !!element &&
      (/auto|scroll|hidden|clip/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));
    return [...document.querySelectorAll('ion-content *')]
      .filter(
        (element) => element.getBoundingClientRect().right > innerWidth + 1 && !scrollsSideways(element.parentElement),
      )
      .map((element) => `wider than the page: ${element.localName} "${element.textContent.trim().slice(0, 40)}"`);
  });
}

async function inaccessible(page: Page): Promise<string[]> {
  const violations = await page.evaluate(async (rules) => {
    const { run } = (window as unknown as { axe: typeof axe }).axe;
    return (await run(document, { rules, resultTypes: ['violations'] })).violations;
  }, AXE_RULES);
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ target, any, all, none }) => `${id}: ${target.join(' ')}: ${[...any, ...all, ...none][0]?.message}`),
  );
}
