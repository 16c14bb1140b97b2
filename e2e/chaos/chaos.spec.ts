import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type Stage, eventually, journey, started } from '../lib/journey.ts';
import { fallIll } from './fall-ill.ts';
import { randomNumbers } from './random.ts';
import { Wanderer } from './wanderer.ts';
import { findsWayOut } from './way-out.ts';
import { watchLogins } from './watch-logins.ts';

/** At each beginning. A longer walk, and another one: SECONDS=60 SEED=2 npm run journey -- e2e/chaos/chaos.spec.ts */
const SECONDS = Number(process.env['SECONDS'] ?? 1.5);
const SEED = Number(process.env['SEED'] ?? 1);

/** Where the walk begins anew, in turns, and what opens a form there. */
type Beginnings = readonly (readonly [address: string, opener?: string])[];

const PARENT: Beginnings = [
  ['/'],
  ['/in-club/events'],
  ['/in-club/boards/teams/5'],
  ['/in-club/inbox'],
  ['/in-club/profile-settings'],
  ['/in-club/profile-settings/profile/update'],
  ['/in-club/profile-settings/payments/51', 'text="Pay now"'],
  ['/in-club/profile-settings/secretariat-requests', 'ion-fab-button'],
];
const MEMBER: Beginnings = [
  ['/in-club/dashboard'],
  ['/in-club/events/simple'],
  ['/in-club/boards'],
  ['/in-club/inbox/notifications'],
  ['/in-club/profile-settings/payments'],
];
const MANAGER: Beginnings = [
  ['/in-club/events', 'text="New event"'],
  ['/in-club/boards/teams/5', 'ion-fab-button'],
  ['/in-club/profile-settings/management/members'],
  ['/in-club/profile-settings/management/events'],
];

const timeout = 120_000 + 10_000 * SECONDS;
/** In every other walk things move, as they do on most phones. */
const motion = SEED % 2 === 0;

const LATEST_LOGIN = 'CapacitorStorage.ClubManager::LatestUserInClubId';
const LOGIN_OF_NEXT_START = 'CapacitorStorage.ClubManager::ScheduledUserInClubMemberIdService';

/** The gateway's failures reach the log of errors; these are the app's own. */
const BUG = /TypeError|ReferenceError|RangeError|SyntaxError|EmptyError|NG0\d+/;
/** The toolkit ends a pull although its page has gone meanwhile. Nobody sees it. */
const HARMLESS = /undefined \(reading 'enable'\)/;

journey(
  'whatever the gateway answers, the app of a parent stands',
  { signedIn: ['ann', 'eve'], motion, timeout },
  (stage) => walk(stage, PARENT),
);
journey(
  'whatever the gateway answers, the app of a member stands',
  { signedIn: ['bob', 'ann'], motion, timeout },
  (stage) => walk(stage, MEMBER),
);
journey(
  'whatever the gateway answers, the app of a manager stands',
  { signedIn: ['max', 'eve'], motion, timeout },
  (stage) => walk(stage, MANAGER),
);

async function walk(stage: Stage, beginnings: Beginnings): Promise<void> {
  const { page, gateway, open } = stage;
  const random = randomNumbers(SEED);
  const wanderer = await Wanderer.on(stage, random);
  const problems: string[] = [];
  const note = (problem: unknown) => problems.push(`${problem}\n  after ${wanderer.lastSteps()}`);
  page.on('pageerror', (error) => HARMLESS.test(error.message) || note(error.stack ?? error.message));
  page.on('console', (message) => BUG.test(message.text()) && note(message.text()));
  await watchLogins(page, (loss) => note(`${loss}\n${lastRequests(stage)}`));

  const login = await page.evaluate((key) => localStorage.getItem(key) ?? '', LATEST_LOGIN);
  for (const [address, opener] of beginnings) {
    // The last walk may have ended with another member, or outside of the club.
    await page.evaluate(([key, value]) => localStorage.setItem(key, value), [LOGIN_OF_NEXT_START, login]);
    await open(address);
    await page.getByRole('tab').filter({ visible: true }).first().waitFor();
    if (opener) await page.locator(opener).filter({ visible: true }).last().tap();
    await comesToRest(page);

    fallIll(gateway, random);
    try {
      for (const end = Date.now() + SECONDS * 1000; Date.now() < end;) {
        await wanderer.step();
        // Whoever has followed a link out of the app, to the bank or to a file, comes back.
        if (!page.url().startsWith(gateway.url) || /\/(api|server)\//.test(page.url())) await open();
        await started(page);
        await showsSomething(page);
      }
      gateway.recover();
      await comesToRest(page);
      await findsWayOut(page);
    } catch (error) {
      note(`${error as Error}\n${lastRequests(stage)}`);
    }
    if (problems.length) break;
  }
  assert.deepEqual(problems, []);
}

const showsSomething = (page: Page) =>
  eventually(async () => assert.match(await page.locator('body').innerText(), /\w{3}/, 'The page is blank.'));

/** Whatever turns stops turning; below a dialog or a question it may wait for what the user does there. */
const comesToRest = (page: Page) =>
  eventually(async () => {
    const layer = page.locator('ion-modal:not(.overlay-hidden), ion-alert, ion-action-sheet');
    const front = (await layer.count()) ? layer.last() : page;
    const waiting = front.locator('ion-spinner, ion-loading, ion-skeleton-text').filter({ visible: true });
    const places = await waiting.evaluateAll(waysTo);
    assert.deepEqual(places, [], 'Something is still loading.');
  }, 20_000);

/** Runs in the page: the elements of the app around each of these. */
function waysTo(elements: Element[]): string[] {
  return elements.map((element) => {
    const way = [element.localName];
    for (let next = element.parentElement; next; next = next.parentElement) {
      if (next.localName.startsWith('qor-')) way.unshift(next.localName);
    }
    return way.slice(-6).join(' > ');
  });
}

const lastRequests = ({ gateway }: Stage) =>
  gateway
    .requests()
    .slice(-20)
    .map(({ at, method, path, status }) => `  ${at} ${method} ${path} ${status}`)
    .join('\n');
