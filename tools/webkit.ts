import { spawn } from 'node:child_process';
import { existsSync, globSync, mkdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { resolve } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { INSETS, IPHONE } from '../e2e/lib/phone.ts';

const HOW_TO_GET_IT = `The engine of iPhones isn't on this machine. On Debian and Ubuntu:

  apt-get install webkit2gtk-driver xvfb`;

const BROWSERS = '/usr/lib/*/webkit2gtk-4.?/MiniBrowser';
/** The window becomes as narrow as a phone once its buttons take no room. */
const SETTINGS = {
  'gtk.css': '* { min-width: 0; min-height: 0; margin: 0; padding: 0; border: 0; font-size: 1px; }',
  'settings.ini': '[Settings]\ngtk-enable-animations=0',
};
const SETTINGS_FOLDER = 'dist/webkit';

/** By which the protocol names an element. */
const ELEMENT = 'element-6066-11e4-a52e-4f735466cecf';

export interface WebKitOptions {
  dark: boolean;
  width: number;
  height: number;
}

/** What a picture needs of a page, in the WebKit that the system has: Playwright steers only builds of its own. */
export class WebKitPage {
  private readonly address: string;

  static async open({ dark, width, height }: WebKitOptions): Promise<WebKitPage> {
    const [binary] = globSync(BROWSERS);
    if (!binary || !existsSync('/usr/bin/WebKitWebDriver') || !existsSync('/usr/bin/xvfb-run')) {
      console.error(HOW_TO_GET_IT);
      process.exit(1);
    }
    mkdirSync(`${SETTINGS_FOLDER}/gtk-3.0`, { recursive: true });
    for (const [name, text] of Object.entries(SETTINGS)) writeFileSync(`${SETTINGS_FOLDER}/gtk-3.0/${name}`, text);
    const port = await freePort();
    const screen = ['-a', '-s', '-screen 0 2000x8000x24'];
    const driver = spawn('xvfb-run', [...screen, 'WebKitWebDriver', '-p', `${port}`], {
      detached: true,
      stdio: 'ignore',
      // A phone's pixels are half as large.
      env: { ...process.env, GDK_SCALE: '2', XDG_CONFIG_HOME: resolve(SETTINGS_FOLDER) },
    });
    // Nobody waits for the driver; the screen goes with it, also when a picture fails.
    driver.unref();
    process.once('exit', () => driver.pid && process.kill(-driver.pid));
    process.once('SIGINT', () => process.exit(1));
    const args = ['--automation', `--user-agent=${IPHONE}`, ...(dark ? ['--dark-mode'] : [])];
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': { binary, args } } };
    const root = `http://127.0.0.1:${port}/session`;
    for (let patience = 100; ; patience--) {
      try {
        const { sessionId } = await send<{ sessionId: string }>(root, { capabilities });
        const page = new WebKitPage(`${root}/${sessionId}`);
        await page.setViewportSize({ width, height });
        return page;
      } catch (error) {
        // The driver needs a moment before it listens.
        if (!(error instanceof TypeError) || !patience) throw error;
        await setTimeout(100);
      }
    }
  }

  private constructor(address: string) {
    this.address = address;
  }

  /** The function goes to the page as text: it sees its argument only. */
  evaluate<T, A = undefined>(run: (argument: A) => T, argument?: A): Promise<T> {
    return send(`${this.address}/execute/sync`, { script: `return (${run})(...arguments)`, args: [argument ?? null] });
  }

  /** Waits until the app has started and asked for nothing more for a moment. */
  async goto(url: string): Promise<void> {
    await send(`${this.address}/url`, { url });
    await this.evaluate((insets) => {
      for (const [side, inset] of Object.entries(insets))
        document.documentElement.style.setProperty(`--ion-safe-area-${side}`, `${inset}px`, 'important');
    }, INSETS);
    const countAnswers = (): Promise<number | null> =>
      this.evaluate(() => {
        performance.setResourceTimingBufferSize(10_000);
        const isStarting = !!document.querySelector('#tarnfold-member-app-splash-screen')?.clientHeight;
        return isStarting ? null : performance.getEntriesByType('resource').length;
      });
    let before: number | null = null;
    let now = await countAnswers();
    for (let patience = 60; patience && (now === null || now !== before); patience--) {
      await setTimeout(500);
      [before, now] = [now, await countAnswers()];
    }
  }

  /** Of the page, without the window's frame. */
  async setViewportSize({ width, height }: { width: number; height: number }): Promise<void> {
    const resize = (x: number, y: number) => send(`${this.address}/window/rect`, { width: x, height: y });
    await resize(width, height);
    const [frameWidth, frameHeight] = await this.evaluate(() => [outerWidth - innerWidth, outerHeight - innerHeight]);
    if (frameWidth || frameHeight) await resize(width + (frameWidth ?? 0), height + (frameHeight ?? 0));
  }

  /** What has this text, or what a selector finds. */
  async tap(target: string): Promise<void> {
    let element = await this.evaluate(findVisible, target);
    for (let patience = 20; patience && !element; patience--) {
      await setTimeout(500);
      element = await this.evaluate(findVisible, target);
    }
    if (!element) throw new Error(`Nothing to tap: ${target}`);
    const { [ELEMENT]: id } = element as unknown as Record<string, string>;
    await send(`${this.address}/element/${id}/click`, {});
  }

  async screenshot({ path }: { path: string }): Promise<void> {
    const response = await fetch(`${this.address}/screenshot`);
    const { value } = (await response.json()) as { value: string };
    writeFileSync(path, Buffer.from(value, 'base64'));
  }

  async close(): Promise<void> {
    await fetch(this.address, { method: 'DELETE' });
  }
}

/** Runs in the page. The innermost element with that text is the last one of its ancestors. */
function findVisible(target: string): Element | undefined {
  const elements: Element[] = [];
  const collect = (root: ParentNode): void => {
    for (const element of root.querySelectorAll('*')) {
      elements.push(element);
      if (element.shadowRoot) collect(element.shadowRoot);
    }
  };
  collect(document);
  const visible = elements.filter((element) => element.checkVisibility({ visibilityProperty: true }));
  if (target.startsWith('css=')) return visible.find((element) => element.matches(target.slice('css='.length)));
  const bearers = visible.filter((element) => element.textContent?.trim() === target);
  return bearers.find((element) => !bearers.some((other) => other !== element && element.contains(other)));
}

async function send<T>(url: string, body: object): Promise<T> {
  const response = await fetch(url, { method: 'POST', body: JSON.stringify(body) });
  const { value } = (await response.json()) as { value: T };
  if (!response.ok) throw new Error(`WebKit refuses: ${JSON.stringify(value)}`);
  return value;
}

const freePort = (): Promise<number> =>
  new Promise((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const address = server.address();
      server.close(() => resolve(typeof address === 'object' && address ? address.port : 0));
    });
  });
