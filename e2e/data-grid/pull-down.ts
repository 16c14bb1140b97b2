import type { CDPSession, Page } from 'playwright-core';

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
