import { openPhone } from '../../e2e/lib/phone.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import { plainFrame } from '../plain-frame.ts';
import type { Row } from '../row.ts';
import { longestFrame, scrollUp } from '../scroll.ts';
import type { Stage } from '../stage.ts';

const ROUNDS = 3;
const COUNT = 2000;

/** From the last of many records up to the first. */
export async function measure(stage: Stage): Promise<Row[]> {
  const { browser, app } = stage;
  const plain = await plainFrame(stage);
  app.reset();
  const page = await openPhone(browser);
  await storeLogins(page, app, [{ person: 'max' }]);
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.goto(`${app.url}/gallery/endless-list?size=500`);
    rounds.push(await scrollUp(page, 'qor-detail-item', COUNT));
  }
  await page.context().close();
  return [
    {
      what: `longest frame while scrolling through ${COUNT.toLocaleString('en')} records, against 3,000 plain rows`,
      measured: longestFrame(rounds) / plain,
      limit: 1,
      unit: 'times',
    },
  ];
}
