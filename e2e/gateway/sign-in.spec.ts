import assert from 'node:assert/strict';
import { after, beforeEach, describe, test } from 'node:test';
import { DemoGateway, HILLTOP } from '../lib/demo-gateway.ts';
import { as, ask, clubHeader } from '../lib/wire.ts';

const gateway = await DemoGateway.start();
after(() => gateway.close());
beforeEach(() => gateway.reset());

const signIn = (email: string, more: object = {}) =>
  ask(gateway, 'POST auth/sessions', {
    headers: clubHeader(gateway),
    body: { email, password: 'riverside', lifespan: 'long', member_id: null, ...more },
  });
const typeOf = ({ status, body }: { status: number; body: unknown }) => [status, (body as { type: string }).type];

interface LoginAnswer {
  refresh_token: { token: string; session: { id: number; user_id: number; member_id: number | null } };
  access_token?: { token: string };
}

describe('signing in at the gateway', () => {
  test('who acts for several members gets an access token only for a chosen one', async () => {
    const { refresh_token, access_token } = (await signIn('ann@example.org')).body as LoginAnswer;
    assert.equal(access_token, undefined);
    const headers = { ...clubHeader(gateway), Authorization: `Bearer ${refresh_token.token}` };
    const session = (await ask(gateway, 'GET auth/current', { headers })).body as { members: { id: number }[] };
    assert.deepEqual(
      session.members.map(({ id }) => id),
      [71, 72],
    );
    const renewed = await ask(gateway, 'POST auth/tokens', { headers, body: { member_id: 72 } });
    const acting = { ...headers, Authorization: `Bearer ${(renewed.body as { access_token: string }).access_token}` };
    const current = (await ask(gateway, 'GET auth/current', { headers: acting })).body as {
      active_member: { id: number };
    };
    assert.equal(current.active_member.id, 72);
  });

  test('bad tokens, foreign clubs and missing rights are refused by their types', async () => {
    const bob = as(gateway, 'bob');
    const cases: [string, Record<string, string>, [number, string]][] = [
      ['GET payments', clubHeader(gateway), [401, 'MissingToken']],
      ['GET payments', { ...bob, Authorization: `${bob['Authorization']}x` }, [401, 'InvalidTokenSignature']],
      ['GET payments', { ...bob, ...clubHeader(gateway, HILLTOP) }, [401, 'InvalidTokenSignature']],
      ['GET payments', { ...bob, Club: '12/0' }, [404, 'ClubNotFound']],
      ['GET management/roles', bob, [403, 'Unauthorized']],
    ];
    for (const [what, headers, expected] of cases) {
      assert.deepEqual(typeOf(await ask(gateway, what, { headers })), expected, what);
    }
    assert.equal((await ask(gateway, 'GET payments', { headers: bob })).status, 200);
  });

  test('members of one user may have different rights', async () => {
    gateway.put('members', 71, { rights: { modules: { events: 'read' } } });
    assert.deepEqual(typeOf(await ask(gateway, 'GET payments', { headers: as(gateway, 'ann', 71) })), [
      403,
      'Unauthorized',
    ]);
    assert.equal((await ask(gateway, 'GET payments', { headers: as(gateway, 'ann', 72) })).status, 200);
  });

  test('expired tokens stay expired, new ones work', async () => {
    const old = as(gateway, 'bob');
    gateway.expireTokens(8);
    assert.deepEqual(typeOf(await ask(gateway, 'GET payments', { headers: old })), [401, 'ExpiredAccessToken']);
    assert.equal((await ask(gateway, 'GET payments', { headers: as(gateway, 'bob') })).status, 200);
  });

  test('a refresh token works once when the gateway is told so', async () => {
    gateway.put('settings', 'tokens', { refresh: 'once' });
    const { refresh_token } = (await signIn('bob@example.org')).body as LoginAnswer;
    const headers = { ...clubHeader(gateway), Authorization: `Bearer ${refresh_token.token}` };
    const first = (await ask(gateway, 'POST auth/tokens', { headers, body: { member_id: 81 } })).body as LoginAnswer;
    assert.ok(first.refresh_token);
    const second = await ask(gateway, 'POST auth/tokens', { headers, body: { member_id: 81 } });
    assert.deepEqual(typeOf(second), [401, 'ExpiredRefreshToken']);
  });

  test('a one-time code stands between password and tokens', async () => {
    gateway.put('users', 8, { one_time_code: '246810' });
    const half = await signIn('bob@example.org');
    assert.equal(half.status, 202);
    const { authentication_code } = half.body as { authentication_code: string };
    const enter = (otp: string) =>
      ask(gateway, 'POST auth/otp', { headers: clubHeader(gateway), body: { authentication_code, otp } });
    assert.deepEqual(typeOf(await enter('000000')), [422, 'ValidationError']);
    assert.ok(((await enter('246810')).body as LoginAnswer).access_token);
  });
});
