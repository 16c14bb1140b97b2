import assert from 'node:assert/strict';
import { after, beforeEach, describe, test } from 'node:test';
import Echo from 'laravel-echo';
import { io } from 'socket.io-client';
import { DemoGateway } from '../lib/demo-gateway.ts';
import { as, ask } from '../lib/wire.ts';

const gateway = await DemoGateway.start();
after(() => gateway.close());
beforeEach(() => gateway.reset());

const steer = (call: string, body?: unknown, host?: string) =>
  ask(gateway, call.replace(' ', ' /demo/'), { body, host });

describe('steering the gateway', () => {
  test('prepared answers come in their order, then the real one', async () => {
    await steer('POST answers', { method: 'GET', path: 'payments?page=1', status: 409, body: { type: 'Busy' } });
    await steer('POST answers', { path: 'pay.*s', times: 2, status: 500 });
    await steer('POST answers', { path: 'payments', drop: true });
    const headers = as(gateway, 'bob');
    const statuses = [];
    for (let index = 0; index < 5; index++) {
      const answer = ask(gateway, 'GET payments?page=1', { headers });
      statuses.push(
        await answer.then(
          ({ status }) => status,
          () => 'dropped',
        ),
      );
    }
    assert.deepEqual(statuses, [409, 500, 500, 'dropped', 200]);
  });

  test('a delay alone only delays the real answer', async () => {
    await steer('POST answers', { path: 'payments', delay: 150 });
    const start = performance.now();
    assert.equal((await ask(gateway, 'GET payments', { headers: as(gateway, 'bob') })).status, 200);
    assert.ok(performance.now() - start > 140);
  });

  test('records are merged, made and removed, in the club of the host', async () => {
    await steer('PUT records/members/81', { personal_data_check: { is_required: true } });
    const member = (await steer('GET records/members/81')).body as Record<string, object>;
    assert.equal(member['first_name'], 'Bob');
    assert.deepEqual(member['personal_data_check'], {
      ...member['personal_data_check'],
      is_required: true,
      last_check_status: 'ok',
    });
    await steer('PUT records/payments/900', { member_id: 91, name: 'Spikes' }, 'staging.localhost');
    assert.equal((await steer('GET records/payments/900')).status, 404);
    const eve = { headers: as(gateway, 'eve'), host: 'staging.localhost' };
    assert.equal(((await ask(gateway, 'GET payments/900', eve)).body as { name: string }).name, 'Spikes');
    await steer('DELETE records/payments/900', undefined, 'staging.localhost');
    assert.equal((await ask(gateway, 'GET payments/900', eve)).status, 404);
  });

  test('the log tells what came and how it was answered', async () => {
    await ask(gateway, 'POST auth/password?from=login', { body: { email: 'a@example.org' }, headers: { Club: 'x/y' } });
    const [entry] = (await steer('GET requests')).body as Record<string, unknown>[];
    assert.deepEqual(
      [entry['method'], entry['host'], entry['path'], entry['query'], entry['body'], entry['status']],
      [
        'POST',
        `localhost:${gateway.port}`,
        '/api/v2/auth/password',
        { from: 'login' },
        { email: 'a@example.org' },
        404,
      ],
    );
    await steer('POST reset');
    assert.deepEqual((await steer('GET requests')).body, []);
  });

  test('live events reach those who may hear them', async () => {
    const connect = (headers: Record<string, string>) =>
      new Echo({
        broadcaster: 'socket.io',
        client: io,
        host: gateway.url,
        auth: { headers: { ...headers, club: '12' } },
      });
    const [bob, stranger] = [connect(as(gateway, 'bob')), connect({})];
    try {
      const heard: string[] = [];
      const listen = (name: string, echo: typeof bob) =>
        echo.private('club.12.user.8').listen('.notification.counts', ({ new_count }: { new_count: number }) => {
          heard.push(`${name} ${new_count}`);
        });
      listen('bob', bob);
      listen('stranger', stranger);
      while (gateway.requests({ method: 'SUBSCRIBE' }).length < 2)
        await new Promise((resolve) => setTimeout(resolve, 20));
      const event = { channel: 'club.12.user.8', event: '.notification.counts', payload: { new_count: 5 } };
      assert.deepEqual((await steer('POST events', event)).body, { receivers: 1 });
      while (!heard.length) await new Promise((resolve) => setTimeout(resolve, 20));
      assert.deepEqual(heard, ['bob 5']);
    } finally {
      bob.disconnect();
      stranger.disconnect();
    }
  });
});
