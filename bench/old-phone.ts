import type { CDPSession, Page } from 'playwright-core';

/** Makes the phone as slow as an old one, until the devtools are detached. */
export async function slowDown(page: Page): Promise<CDPSession> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return devtools;
}

/** What drives the page, from within. */
interface Driver {
  _connection: {
    toImpl: (page: Page) => { delegate: { _mainFrameSession: { _client: Pick<CDPSession, 'send'> } } };
  };
}

/**
 * While the page is driven, the browser's devtools copy every answer that it gets: for a large one that takes longer than
 * all that the app does with it. They go on with `Network.enable`.
 */
export const copiesAnswers = (page: Page, doesCopy: boolean): Promise<unknown> =>
  (page as unknown as Driver)._connection
    .toImpl(page)
    .delegate._mainFrameSession._client.send(doesCopy ? 'Network.enable' : 'Network.disable');
