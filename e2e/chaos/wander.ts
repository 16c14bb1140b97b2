import type { Page } from 'playwright-core';
import { anyOf } from './random.ts';

/** What fits into the app's forms, right and wrong. */
const TEXTS = ['123456', '000000', 'ann@example.org', 'riverside', 'x'];

/** Whoever taps these wants to lose something. */
const PARTINGS = /log ?out|sign out|remove|delete|disconnect|clear/i;

interface Target {
  name: string;
  x: number;
  y: number;
  isField: boolean;
}

/** Taps anything that the user could tap now, or types into it. Answers what it was. */
export async function wander(page: Page, random: () => number): Promise<string> {
  const targets = (await page.evaluate(findTargets)).filter(({ name }) => !PARTINGS.test(name));
  if (!targets.length) return 'nothing to tap';
  const { name, x, y, isField } = anyOf(targets, random);
  await page.touchscreen.tap(x, y);
  if (!isField) return name;
  const text = anyOf(TEXTS, random);
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.insertText(text);
  return `${name}: ${text}`;
}

/** Runs in the page: whatever a tap in its middle would reach. */
function findTargets(): Target[] {
  const controls = 'a, button, input, textarea, ion-button, ion-tab-button, ion-item, [role="button"], [role="link"]';
  return [...document.querySelectorAll<HTMLElement>(controls)].flatMap((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const middle = { x: x + width / 2, y: y + height / 2 };
    const hit = width && height ? document.elementFromPoint(middle.x, middle.y) : null;
    if (!hit || !element.contains(hit)) return [];
    const name = element.getAttribute('aria-label') ?? (element.innerText.trim() || element.id || element.localName);
    return [{ ...middle, name: name.slice(0, 60), isField: element.matches('input, textarea') }];
  });
}
