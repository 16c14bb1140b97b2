import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { anyOf } from './random.ts';

/** What fits into the app's forms, right and wrong. */
const TEXTS = ['123456', '000000', 'ann@example.org', 'riverside', 'x'];

/** Whoever taps these wants to lose something. */
const PARTINGS = 'log ?out|sign out|remove|delete|disconnect|deactivate|clear';

/** Milliseconds. */
const PATIENCE = 20_000;

interface Target {
  name: string;
  x: number;
  y: number;
  isField: boolean;
}

type Walkable = typeof globalThis & { findTargets: () => Target[] };

/** Taps anything that the user could tap now, or types into it. */
export class Wanderer {
  private readonly steps: string[] = [];
  private readonly page: Page;
  private readonly random: () => number;

  /** Before the app is opened. */
  static async on(page: Page, random: () => number): Promise<Wanderer> {
    page.context().on('page', (other) => void other.close());
    await page.addInitScript(equip, PARTINGS);
    return new Wanderer(page, random);
  }

  private constructor(page: Page, random: () => number) {
    this.page = page;
    this.random = random;
  }

  lastSteps(): string {
    return this.steps.slice(-10).join(' → ');
  }

  async step(): Promise<void> {
    const time = new Date().toISOString().slice(14, 23);
    const stuck = pause(PATIENCE, 'stuck', { ref: false });
    const step = await Promise.race([this.tapAnything(), stuck]);
    if (step === 'stuck') throw new Error('The page no longer answers.');
    this.steps.push(`${time} ${step}`);
  }

  private async tapAnything(): Promise<string> {
    const targets = await this.page.evaluate(() => (globalThis as Walkable).findTargets()).catch(unlessLeaving);
    if (!targets.length) return 'nothing to tap';
    const { name, x, y, isField } = anyOf(targets, this.random);
    await this.page.touchscreen.tap(x, y);
    if (!isField) return name;
    const text = anyOf(TEXTS, this.random);
    await this.page.keyboard.press('ControlOrMeta+a');
    await this.page.keyboard.insertText(text);
    return `${name}: ${text}`;
  }
}

/** The app may start anew, or give way to another page, while it is looked at. */
function unlessLeaving(error: Error): Target[] {
  if (/navigation|findTargets is not a function/.test(error.message)) return [];
  throw error;
}

/** Runs in the page. */
function equip(partings: string): void {
  const parting = new RegExp(partings, 'i');
  const controls = 'a, button, input, textarea, ion-button, ion-tab-button, ion-item, [role="button"], [role="link"]';
  const nameOf = (element: HTMLElement) =>
    element.getAttribute('aria-label') ?? (element.innerText.trim() || element.id || element.localName);

  /** Whatever a tap in its middle would reach. */
  const findTargets = () =>
    [...document.querySelectorAll<HTMLElement>(controls)].flatMap((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const middle = { x: x + width / 2, y: y + height / 2 };
      const hit = width && height ? document.elementFromPoint(middle.x, middle.y) : null;
      const name = nameOf(element);
      if (!hit || !element.contains(hit) || parting.test(name)) return [];
      return [{ ...middle, name: name.slice(0, 60), isField: element.matches('input, textarea') }];
    });
  Object.assign(globalThis, { findTargets });

  // The page may have changed under the finger.
  const refuse = (event: Event) => {
    const control = (event.target as HTMLElement).closest<HTMLElement>(controls);
    if (control && parting.test(nameOf(control))) event.stopImmediatePropagation();
  };
  addEventListener('click', refuse, { capture: true });
}
