import type { Browser } from 'playwright-core';
import type { DemoGateway } from '../e2e/lib/demo-gateway.ts';
import { openPhone } from '../e2e/lib/phone.ts';
import { type Person, storeLogins } from '../e2e/lib/sign-in.ts';

/** An old phone. */
const SLOWDOWN = 4;

export interface Opening {
  /** From the address to the first moment at which a tap would reach the element. */
  milliseconds: number;
  /** Scripts and styles that had come over the wire by then. */
  kilobytes: number;
  /** What the gateway had been asked by then. */
  requests: string[];
}

export interface OpeningOptions {
  /** The element that the user waits for. */
  until: string;
  signedIn?: Person;
  /** Milliseconds that the gateway takes for each answer. */
  delay?: number;
}

/** Opens the app as on a phone that has never seen it. */
export async function openPage(
  browser: Browser,
  gateway: DemoGateway,
  { until, signedIn, delay }: OpeningOptions,
): Promise<Opening> {
  gateway.reset();
  const page = await openPhone(browser);
  try {
    if (signedIn) await storeLogins(page, gateway, [{ person: signedIn }]);
    if (delay) gateway.answer({ path: '/api/', delay, times: Infinity });
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await page.addInitScript(watchFor, until);
    await page.goto(gateway.url, { waitUntil: 'commit' });
    const result = await page.waitForFunction(() => window.opening, undefined, { polling: 200, timeout: 60_000 });
    const { milliseconds, kilobytes, time } = (await result.jsonValue()) as NonNullable<Window['opening']>;
    const requests = gateway
      .requests({ path: '/api/' })
      .filter(({ at }) => Date.parse(at) <= time)
      .map(({ method, path, query }) =>
        [method, path.replace(/^\/api\/v\d+\//, ''), new URLSearchParams(query)].join(' '),
      );
    return { milliseconds, kilobytes, requests };
  } finally {
    await page.context().close();
  }
}

declare global {
  interface Window {
    opening?: Omit<Opening, 'requests'> & { time: number };
  }
}

/** Runs in the page, before the app: looks once a frame. */
function watchFor(selector: string): void {
  const look = () => {
    const element = document.querySelector(selector);
    const { x, y, width, height } = element?.getBoundingClientRect() ?? new DOMRect();
    const hit = width && height ? document.elementFromPoint(x + width / 2, y + height / 2) : null;
    if (!hit || !element?.contains(hit)) return void requestAnimationFrame(look);

    const milliseconds = performance.now();
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const code = files.filter(({ name }) => /\.(js|css)$/.test(name));
    window.opening = {
      milliseconds,
      kilobytes: code.reduce((sum, { transferSize }) => sum + transferSize, 0) / 1000,
      time: performance.timeOrigin + milliseconds,
    };
  };
  requestAnimationFrame(look);
}
