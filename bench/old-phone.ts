import type { CDPSession, Page } from 'playwright-core';

/** Makes the phone as slow as an old one, until the devtools are detached. */
export async function slowDown(page: Page): Promise<CDPSession> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return devtools;
}
