import type { Locator, Page } from 'playwright-core';

/** A tab below the title of the page that is shown. */
export const tab = (page: Page, name: string): Locator =>
  page.locator('ion-segment-button', { hasText: name }).filter({ visible: true });
