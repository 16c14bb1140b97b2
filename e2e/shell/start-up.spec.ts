import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';

describe('start', () => {
  journey('says what the gateway says when the app may not start', { signedIn: 'bob' }, async (stage) => {
    const { page, gateway, open } = stage;
    gateway.answer({ path: 'mobile-apps/current', status: 400, body: { message: 'Back at noon' }, times: 9 });
    await open();
    await sees(page, 'The application failed to load.');
    await sees(page, 'Back at noon');

    gateway.recover();
    await page.getByRole('button', { name: 'Try again' }).click();
    await page.getByRole('tab', { name: 'Bob' }).waitFor();
  });

  for (const [what, path] of Object.entries({ 'app record': 'mobile-apps/current', connection: '/api/' })) {
    journey(`opens the member chosen before a start without ${what}`, { signedIn: 'ann' }, async (stage) => {
      const { page, gateway, open } = stage;
      await open();
      await page.getByRole('tab', { name: 'Emily' }).dblclick();
      await visible(page, 'Novak Oliver').waitFor();
      gateway.answer({ path, drop: true, times: 99 });
      await visible(page, 'Novak Oliver').click();
      if (what === 'connection') await sees(page, "There's no answer right now");
      await sees(page, 'The application failed to load.');
      await sees(page, 'If the problem persists');

      gateway.recover();
      await visible(page, 'Try again').click();
      await page.getByRole('tab', { name: 'Oliver' }).waitFor();
    });
  }

  journey('waits for answers that take 20 seconds', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
    // Time runs faster for the app than for the gateway.
    await page.clock.install();
    const paths = ['mobile-apps/current', 'auth/current'];
    for (const path of paths) gateway.answer({ path, delay: 1500 });
    const asked = Promise.all(paths.map((path) => page.waitForRequest(new RegExp(path))));
    await open();
    await asked;
    await page.clock.fastForward(20_000);
    await page.getByRole('tab', { name: 'Emily' }).waitFor();
  });

  const CLUBS = 'CapacitorStorage.ClubManager::StoredClubs';
  journey('offers to start anew when the stored clubs are unreadable', { signedIn: 'ann' }, async ({ page, open }) => {
    await page.evaluate((key) => localStorage.setItem(key, '{"broken'), CLUBS);
    await open();
    await sees(page, "The clubs on this phone can't be read.");
    await page.getByRole('button', { name: 'Start from the beginning' }).click();
    assert.equal(await page.evaluate((key) => localStorage.getItem(key), CLUBS), '{"broken');
    await page.getByRole('button', { name: 'OK' }).click();
    await page.waitForURL('**/public/starter');
    assert.equal(await page.evaluate(() => Object.keys(localStorage).some((key) => /token/i.test(key))), false);
  });

  journey('keeps the login while the key store of the phone is closed', { signedIn: 'ann' }, async ({ page, open }) => {
    const [isClosed, latest] = ['isKeyStoreClosed', 'CapacitorStorage.ClubManager::LatestUserInClubId'];
    const read = (key: string) => page.evaluate((name) => localStorage.getItem(name), key);
    await page.addInitScript((flag) => {
      const { getItem } = Storage.prototype;
      Storage.prototype.getItem = function (this: Storage, key) {
        if (key.startsWith('qor.local.secure.storage') && getItem.call(this, flag)) throw new Error('Closed');
        return getItem.call(this, key);
      };
    }, isClosed);
    await open();
    await page.getByRole('tab', { name: 'Emily' }).waitFor();
    const login = await read(latest);

    await page.evaluate((flag) => localStorage.setItem(flag, 'yes'), isClosed);
    await open();
    await sees(page, "The clubs on this phone can't be read.");
    assert.equal(await read(latest), login);
    await open('/club-manager');
    await sees(page, "The clubs on this phone can't be read.");

    await page.evaluate((flag) => localStorage.removeItem(flag), isClosed);
    await page.getByRole('button', { name: 'Try again' }).click();
    await page.getByRole('tab', { name: 'Emily' }).waitFor();
  });

  /** Whatever the requests of the start meet, the user gets on. */
  const troubles: [what: string, answer: ScriptedAnswer][] = [
    ['the app record without a connection', { path: 'mobile-apps/current', drop: true }],
    ['the app record in silence', { path: 'mobile-apps/current', delay: 60_000 }],
    ['the app record refused for its token', { path: 'mobile-apps/current', ...refusal(401, 'InactiveSession') }],
    ['a session that has ended', { path: 'auth/current', ...refusal(401, 'InactiveSession') }],
    ['a member who is gone', { path: 'auth/current', ...refusal(403, 'NoActiveMember') }],
    ['a club that is gone', { path: 'auth/current', status: 404 }],
    ['a gateway in trouble', { path: 'auth/current', status: 500 }],
    ['a gateway under maintenance', { path: 'auth/current', ...refusal(503, 'Maintenance') }],
    ['the sign-in page of a hotel', { path: 'auth/current', status: 200, headers: { Server: 'hotel' }, body: 'Hi' }],
    ['a session in silence', { path: 'auth/current', delay: 60_000 }],
    ['notifications in silence', { path: 'global_update', delay: 60_000 }],
  ];
  for (const [what, answer] of troubles) {
    journey(`ends on a page with a button: ${what}`, { signedIn: 'ann' }, async ({ page, gateway, open }) => {
      gateway.answer({ times: 99, ...answer });
      const isSilence = !!answer.delay;
      if (isSilence) await page.clock.install();
      const asked = page.waitForRequest((request) => request.url().includes(answer.path as string));
      await open();
      await asked;
      if (isSilence) await page.clock.fastForward(40_000);
      await page.getByRole('button').filter({ visible: true }).first().waitFor();
      await eventually(async () => {
        const splash = page.locator('#tarnfold-member-app-splash-screen');
        assert.equal(await splash.evaluate((element) => element.clientHeight), 0);
      });
    });
  }
});

function refusal(status: number, type: string): Pick<ScriptedAnswer, 'status' | 'body'> {
  return { status, body: { type, message: 'No' } };
}
