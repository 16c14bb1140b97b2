import assert from 'node:assert/strict';
import { eventually, journey } from '../lib/journey.ts';

journey('a fresh phone introduces itself and asks for the app record once', {}, async ({ gateway, open }) => {
  await open();
  await eventually(() => assert.equal(gateway.requests({ path: '/api/' }).length, 1));
  const [{ method, path, headers }] = gateway.requests({ path: '/api/' });
  assert.equal(`${method} ${path}`, 'GET /api/v2/mobile-apps/current');
  assert.match(headers['app-id'] ?? '', /^[0-9A-Z]{26}$/);
  assert.equal(headers['x-version'], 'tarnfold-member-app@24.50.1');
  assert.match(headers['x-user-agent'] ?? '', /^TarnfoldApp\/24\.50\.1 \([\w+/]+\)$/);
  assert.match(headers['accept-language'] ?? '', /^en/);
  assert.equal(headers['authorization'], undefined);
  assert.equal(headers['club'], undefined);
});
