import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import type { Stage } from '../lib/journey.ts';
import { HAPPENINGS } from './happenings.ts';
import { anyOf } from './random.ts';

/** What fits into the app's forms, right and wrong. */
const TEXTS = ['123456', '000000', 'ann@example.org', 'riverside', 'x'];

/** Whoever taps these wants to lose something. */
const PARTINGS = 'log ?out|sign out|remove|delete|disconnect|deactivate|clear';

/** One step in so many is none of the user's fingers. */
const CALM = 8;
const DOUBLE_TAP = 0.1;

/** Milliseconds. */
const LOST = 1000;
const PATIENCE = 20_000;

interface Target {
  name: string;
  x: number;
  y: number;
  isField: boolean;
}

type Walkable = typeof globalThis & { findTargets: () => Target[] };

/** Taps anything that the user could tap now, or types into it; now and then something happens to the phone. */
export class Wanderer {
  private readonly steps: string[] = [];
  private readonly stage: Stage;
  private readonly page: Page;
  private readonly random: () => number;

  /** Before the app is opened. */
  static async on(stage: Stage, random: () => number): Promise<Wanderer> {
    stage.page.context().on('page', (other) => void other.close());
    await stage.page.addInitScript(equip, PARTINGS);
    return new Wanderer(stage, random);
  }

  private constructor(stage: Stage, random: () => number) {
    this.stage = stage;
    this.page = stage.page;
    this.random = random;
  }

  lastSteps(): string {
    return this.steps.slice(-10).join(' → ');
  }

  async step(): Promise<void> {
    const time = new Date().toISOString().slice(14, 23);
    const move = this.random() * CALM < 1 ? this.letHappen() : this.tapAnything();
    // A tap is lost when the app starts anew beneath it, and never comes back.
    const step = await Promise.race([move, pause(LOST, 'lost', { ref: false })]);
    if (step === 'lost' && !(await this.isAlive())) throw new Error('The page no longer answers.');
    this.steps.push(`${time} ${step}`);
  }

  private isAlive(): Promise<boolean> {
    const frame = this.page.evaluate(() => new Promise((resolve) => requestAnimationFrame(resolve)));
    const answer = frame.then(
      () => true,
      (error: Error) => !!unlessLeaving(error),
    );
    return Promise.race([answer, pause(PATIENCE, false, { ref: false })]);
  }

  private async letHappen(): Promise<string> {
    const [name, happen] = anyOf(Object.entries(HAPPENINGS), this.random);
    await happen(this.stage, this.random).catch(unlessLeaving);
    return name;
  }

  private async tapAnything(): Promise<string> {
    const targets = await this.page.evaluate(() => (globalThis as Walkable).findTargets()).catch(unlessLeaving);
    if (!targets.length) return 'nothing to tap';
    const { name, x, y, isField } = anyOf(targets, this.random);
    await this.page.touchscreen.tap(x, y);
    if (this.random() < DOUBLE_TAP) await this.page.touchscreen.tap(x, y);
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

  // Calls, letters and maps belong to the phone; a browser without a screen would wait for them for ever.
  const isForPhone = (address: string) => /^(tel|mailto|geo):/.test(address);
  const { open } = window;
  window.open = (address, target) => (isForPhone(String(address)) ? null : open(address, target));

  // The page may have changed under the finger.
  const refuse = (event: Event) => {
    const control = (event.target as HTMLElement).closest<HTMLElement>(controls);
    if (control && parting.test(nameOf(control))) event.stopImmediatePropagation();
    if (control instanceof HTMLAnchorElement && isForPhone(control.href)) event.preventDefault();
  };
  addEventListener('click', refuse, { capture: true });
}
