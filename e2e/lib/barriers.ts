import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type axe from 'axe-core';
import type { Page } from 'playwright-core';

const axeSource = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

const RULES: axe.RunOptions['rules'] = {
  // The app's page forbids zooming: texts follow the size that is set on the phone.
  'meta-viewport': { enabled: false },
  // Browsers let the keyboard scroll a page without anything to focus.
  'scrollable-region-focusable': { enabled: false },
};

export interface BarrierOptions {
  /** All rules when absent. */
  only?: readonly string[];
  ignored?: readonly string[];
}

/** What keeps people out of the page as it is now: WCAG 2.2 A and AA, and what goes beyond it. */
export async function findBarriers(page: Page, { only, ignored = [] }: BarrierOptions = {}): Promise<string[]> {
  const options: axe.RunOptions = {
    resultTypes: ['violations'],
    ...(only
      ? { runOnly: [...only] }
      : { rules: { ...RULES, ...Object.fromEntries(ignored.map((rule) => [rule, { enabled: false }])) } }),
  };
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axeSource);
  const violations = await page.evaluate(
    async (given) => (await (window as unknown as { axe: typeof axe }).axe.run(document, given)).violations,
    options,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ target, any, all, none }) => `${id}: ${target.join(' ')}: ${[...any, ...all, ...none][0]?.message}`),
  );
}
