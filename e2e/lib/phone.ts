import type { Browser, BrowserContextOptions, Page } from 'playwright-core';

export interface PhoneOptions {
  dark?: boolean;
  width?: number;
  height?: number;
  locale?: string;
  timezoneId?: string;
  /** Where the phone is; it then allows the app to know. */
  geolocation?: { latitude: number; longitude: number };
  /** Motion is off unless a journey watches it. */
  motion?: boolean;
}

/** A fresh phone: an empty browser profile with touch and a small screen. */
export async function openPhone(browser: Browser, options: PhoneOptions = {}): Promise<Page> {
  const settings: BrowserContextOptions = {
    viewport: { width: options.width ?? 390, height: options.height ?? 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    colorScheme: options.dark ? 'dark' : 'light',
    reducedMotion: options.motion ? 'no-preference' : 'reduce',
    locale: options.locale ?? 'en-GB',
    timezoneId: options.timezoneId ?? 'Europe/Prague',
    ...(options.geolocation && { geolocation: options.geolocation, permissions: ['geolocation'] }),
  };
  const context = await browser.newContext(settings);
  context.setDefaultTimeout(10_000);
  return context.newPage();
}

/** Plays an event that a browser lacks, such as a scanned code or a tapped push message. */
export const phoneEvent = (
  page: Page,
  name: 'url-open' | 'push-token' | 'push-refused' | 'push-tap' | 'scan',
  detail: object,
): Promise<void> =>
  page.evaluate(([type, data]) => void dispatchEvent(new CustomEvent(`demo:${type}`, { detail: data })), [
    name,
    detail,
  ] as const);
