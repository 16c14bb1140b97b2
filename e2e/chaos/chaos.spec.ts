import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, started } from '../lib/journey.ts';
import { fallIll } from './fall-ill.ts';
import { randomNumbers } from './random.ts';
import { wander } from './wander.ts';

const SEED = Number(process.env['SEED'] ?? 1);
/** Milliseconds. */
const DURATION = 25_000;

const STORED_CLUBS = 'CapacitorStorage.ClubManager::StoredClubs';

/** The gateway's failures reach the log of errors; these are the app's own. */
const BUG = /TypeError|ReferenceError|RangeError|SyntaxError|EmptyError|NG0\d+/;

journey('whatever the gateway answers, the app stands', { signedIn: ['ann', 'eve'] }, async (stage) => {
  const { page, gateway, open } = stage;
  console.log(`Seed ${SEED}. Another one: SEED=2 npm run journey -- e2e/chaos/chaos.spec.ts`);
  const random = randomNumbers(SEED);
  const steps: string[] = [];
  const errors: string[] = [];
  const note = (text: string) => errors.push(`${text}\n  after ${steps.slice(-5).join(' → ')}`);
  page.on('pageerror', (error) => note(error.stack ?? error.message));
  page.on('console', (message) => BUG.test(message.text()) && note(message.text()));
  page.context().on('page', (other) => void other.close());

  fallIll(gateway, random);
  await open();
  try {
    for (const end = Date.now() + DURATION; Date.now() < end;) {
      for (let tap = 0; tap < 10; tap++) {
        await started(page);
        await showsSomething(page);
        steps.push(new Date().toISOString().slice(14, 23) + ' ' + (await wander(page, random)));
      }
      await comesToRest(page);
    }
    gateway.recover();
    await comesToRest(page);
  } catch (error) {
    console.error(steps.join(' → '));
    throw error;
  }
  if (process.env['STEPS']) console.log(steps.join(' → '));
  assert.deepEqual(errors, []);
  assert.deepEqual(gateway.requests({ method: 'DELETE', path: 'auth/sessions' }), []);
  for (const r of gateway.requests({}))
    if ([401, 403].includes(r.status) || r.method !== 'GET')
      console.log(r.at.slice(14, 23), r.method, r.path, r.status, JSON.stringify(r.body)?.slice(0, 100));
  const clubs = await page.evaluate((key) => localStorage.getItem(key) ?? '', STORED_CLUBS);
  for (const person of ['ann@', 'eve@']) assert.ok(clubs.includes(person), `The login of ${person} is lost.`);

  await open();
  // The walk may have ended outside of the club.
  const login = page.getByText('ann@example.org').filter({ visible: true });
  const tabs = page.getByRole('tab').filter({ visible: true });
  await login.or(tabs).first().waitFor();
  if (await login.count()) await login.first().click();
  await tabs.first().waitFor();
});

const showsSomething = (page: Page) =>
  eventually(async () => assert.match(await page.locator('body').innerText(), /\w{3}/, 'The page is blank.'), 10_000);

/** Whatever turns stops turning. */
const comesToRest = (page: Page) =>
  eventually(async () => {
    const waiting = page.locator('ion-spinner, ion-loading, ion-skeleton-text').filter({ visible: true });
    assert.equal(await waiting.count(), 0, 'Something is still loading.');
  }, 20_000);
