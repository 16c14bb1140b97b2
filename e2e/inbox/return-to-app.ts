import type { Page } from 'playwright-core';

/** The phone comes out of the pocket; `meanwhile` happens before. */
export async function returnToApp(page: Page, meanwhile: () => void = () => undefined): Promise<void> {
  const turn = (isHidden: boolean) =>
    page.evaluate((hidden) => {
      Object.defineProperty(document, 'hidden', { configurable: true, value: hidden });
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: hidden ? 'hidden' : 'visible' });
      document.dispatchEvent(new Event('visibilitychange'));
    }, isHidden);
  await turn(true);
  meanwhile();
  await turn(false);
}
