import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import { eventually, journey, sees } from '../lib/journey.ts';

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
      await open();
      await page.getByRole('button').filter({ visible: true }).first().waitFor({ timeout: 15_000 });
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
