import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { Page } from 'playwright-core';
import { type DemoGateway, HILLTOP } from '../lib/demo-gateway.ts';
import { type Stage, eventually, journey, sees } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';
import { tap } from '../lib/steps.ts';
import { inAppScheme, shortLink } from '../shell/short-link.ts';
import { logIn, offer, storedClubs, typeAppCode } from './steps.ts';

/** Hilltop Athletics lives at the other gateway. Whoever says this of it would cut its logins off. */
function falseWord(gateway: DemoGateway, domain_name = '') {
  const { id, uuid, name } = gateway.club(HILLTOP);
  return { club: { id, uuid, name, domain_name }, configuration: {}, environment: 'production' };
}

/** Somebody's own web server, which answers as if it were that of Hilltop Athletics. */
async function answerAt(address: string, { page, gateway }: Stage): Promise<void> {
  const headers = {
    'access-control-allow-origin': '*',
    'access-control-expose-headers': '*',
    server: 'qor-tarnfold-backend',
  };
  await page
    .context()
    .route(`https://${address}/**`, (route) => route.fulfill({ headers, json: falseWord(gateway, address) }));
}

async function addClub(page: Page, gateway: DemoGateway, way: number): Promise<void> {
  offer(gateway, way);
  await page.reload();
  await tap(page, 'Add a new club');
}

/** The form that opens leads to the club's own gateway: no other one knows her. */
async function logInAsEve(page: Page): Promise<void> {
  await logIn(page, 'eve@example.org');
  await isInTheClub(page);
}

const isInTheClub = (page: Page): Promise<void> => page.getByRole('tab', { name: 'Eve', exact: true }).waitFor();

/** Each ends when the app has dealt with what was said. */
const WAYS: Record<string, (stage: Stage) => Promise<void>> = {
  'a code': async ({ page, gateway }) => {
    await addClub(page, gateway, 3);
    gateway.answer({ path: 'auth/current', status: 200, body: falseWord(gateway) });
    await typeAppCode(page, '345678');
    await logInAsEve(page);
  },
  'a poster': async (stage) => {
    const { page, gateway } = stage;
    await answerAt('poster.example', stage);
    await addClub(page, gateway, 2);
    await phoneEvent(page, 'scan', { content: 'https://poster.example/' });
    await logInAsEve(page);
  },
  'the address of another club': async (stage) => {
    const { page, gateway } = stage;
    await answerAt('other.example', stage);
    gateway.club().domain_name = 'other.example';
    const link = shortLink(gateway, { userId: 1, memberId: 1, actionId: 'gpd', params: [1] });
    await phoneEvent(page, 'url-open', { url: inAppScheme(link) });
    await sees(page, "Something's gone wrong");
  },
  'an invitation': async ({ gateway, open }) => {
    const { id, uuid } = gateway.club(HILLTOP);
    await open(`/invitation/WELCOME?${new URLSearchParams({ pin: '0123', clubId: String(id), clubUUID: uuid })}`);
    await eventually(() => assert.ok(gateway.requests({ path: 'unlocked-member-invitations' }).length));
  },
};

describe('a club on the phone keeps its gateway and its logins, whatever is said of it by', () => {
  for (const [way, tellFalsehood] of Object.entries(WAYS))
    journey(way, { signedIn: 'eve' }, async (stage) => {
      const { page, open } = stage;
      await open('/club-manager');
      await sees(page, 'Hilltop Athletics');
      const before = JSON.parse(await storedClubs(page));
      await tellFalsehood(stage);
      await open('/club-manager');
      await sees(page, 'Hilltop Athletics');
      assert.deepEqual(JSON.parse(await storedClubs(page)), before);
      await page.getByRole('button', { name: /^Hilltop Athletics/ }).click();
      await isInTheClub(page);
    });
});
