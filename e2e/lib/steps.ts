import type { CDPSession, Locator, Page } from 'playwright-core';

/** Pickers of dates wait hidden. */
const OPEN_DIALOGS = 'ion-modal:not(.overlay-hidden)';

/** The button that the user sees, whatever lies underneath. */
export const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

export const tap = (page: Page, name: string): Promise<void> => button(page, name).click();

/** A tab below the title of the page that is shown. */
export const tab = (page: Page, name: string): Locator =>
  page.locator('ion-segment-button', { hasText: name }).filter({ visible: true });

/** The dialog on top. */
export const dialog = (page: Page): Locator => page.locator(OPEN_DIALOGS).last();

/** A dialog listens once it has come to rest. */
export async function dialogStands(page: Page): Promise<void> {
  const isAtRest = (modal: Element) => {
    const wrapper = modal.shadowRoot?.querySelector('.modal-wrapper');
    const isMoving = wrapper?.getAnimations().some(({ playState }) => playState === 'running');
    return !!wrapper && !isMoving && getComputedStyle(wrapper).opacity === '1';
  };
  while (!(await dialog(page).evaluate(isAtRest))) await page.waitForTimeout(20);
}

export const menuStands = (page: Page): Promise<void> =>
  page.locator('ion-action-sheet').getByRole('button').last().waitFor();

export async function closeMenu(page: Page): Promise<void> {
  await page.keyboard.press('Escape');
  await page.locator('ion-action-sheet').waitFor({ state: 'detached' });
}

export async function closeDialog(page: Page): Promise<void> {
  const dialogs = page.locator(OPEN_DIALOGS);
  const count = await dialogs.count();
  await page.locator('qor-close-dialog-icon').last().click();
  await dialogs.nth(count - 1).waitFor({ state: 'detached' });
}

/** A finger that pulls the page down, again while nothing moves: a page can be pulled a moment after it is drawn. */
export async function pullDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const end = Date.now() + 10_000;
  while (!(await pull(page, session)) && Date.now() < end);
  await session.detach();
}

/** Whether the page has followed the finger. */
async function pull(page: Page, session: CDPSession): Promise<boolean> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  await touch('touchStart', 300);
  for (let y = 320; y <= 580; y += 20) {
    await touch('touchMove', y);
    await new Promise((resolve) => setTimeout(resolve, 16));
  }
  const hasMoved = (await page.locator('ion-refresher.refresher-active').count()) > 0;
  await touch('touchEnd');
  return hasMoved;
}
