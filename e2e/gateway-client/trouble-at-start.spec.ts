import assert from 'node:assert/strict';
import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import { journey, sees, started, visible } from '../lib/journey.ts';

const TROUBLES: [name: string, answer: Omit<ScriptedAnswer, 'path'>][] = [
  ['a server error', { status: 500, body: { type: 'ServerError' } }],
  ['maintenance', { status: 503, body: { type: 'Maintenance', message: 'Back at 10' } }],
  ['an unknown server', { status: 200, headers: { Server: 'other' }, body: {} }],
  ['a dropped connection', { drop: true }],
];

for (const [name, answer] of TROUBLES) {
  journey(`${name} in place of the session keeps the login`, { signedIn: 'bob' }, async ({ page, gateway, open }) => {
    gateway.answer({ ...answer, path: 'auth/current', times: 99 });
    await open();
    await started(page);
    assert.ok(gateway.requests({ path: 'auth/current' }).length);
    gateway.recover();
    await open();
    await page.waitForURL('**/in-club/**');
    assert.deepEqual(gateway.requests({ path: 'auth/sessions' }), []);
  });
}

journey('a start during maintenance says so, and goes on afterwards', { signedIn: 'bob' }, async (stage) => {
  const { page, gateway, open } = stage;
  const body = { type: 'Maintenance', message: 'Back at 10' };
  gateway.answer({ path: 'mobile-apps/current', status: 503, body, times: 99 });
  await open();
  await sees(page, 'The application failed to load.');
  await sees(page, 'Back at 10');
  gateway.recover();
  await visible(page, 'Try again').tap();
  await page.waitForURL('**/in-club/**');
});
