import type { Page } from 'playwright-core';

export const menuStands = (page: Page): Promise<void> =>
  page.locator('ion-action-sheet').getByRole('button').last().waitFor();

export async function closeMenu(page: Page): Promise<void> {
  await page.keyboard.press('Escape');
  await page.locator('ion-action-sheet').waitFor({ state: 'detached' });
}

export async function closeDialog(page: Page): Promise<void> {
  const dialogs = page.locator('ion-modal:not(.overlay-hidden)');
  const count = await dialogs.count();
  await page.locator('qor-close-dialog-icon').last().click();
  await dialogs.nth(count - 1).waitFor({ state: 'detached' });
}
