import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { anyOf } from './random.ts';

type Answer = Omit<ScriptedAnswer, 'path' | 'times'>;

/** What was asked for has not been done. */
export const FAILURES: readonly Answer[] = [
  { drop: true },
  { status: 500, body: { type: 'ServerError', message: 'Something broke' } },
  { status: 500, body: '<h1>Internal Server Error</h1>' },
  { status: 503, body: { type: 'Maintenance', message: 'Back soon' } },
  { status: 503, body: '' },
  { status: 429, body: { type: 'TooManyAttempts', message: 'Not so fast' } },
  { status: 200, headers: { Server: 'hotel' }, body: '<h1>Welcome to our wireless network</h1>' },
];

const REFUSALS: readonly Answer[] = [
  { status: 403, body: { type: 'Unauthorized', message: 'Not for you' } },
  { status: 404, body: { type: 'NotFound', message: 'Not here' } },
  { status: 409, body: { type: 'Conflict', message: 'Not now' } },
  { status: 422, body: { type: 'ValidationError', message: 'Not so', errors: { name: 'Too long' } } },
];

/** Every other answer is the real one, now and then a late one. */
const SYMPTOMS: readonly Answer[] = [
  ...Array<Answer>(14).fill({}),
  { delay: 400 },
  { delay: 1500 },
  { delay: 700, drop: true },
  { late: 900 },
  { lose: true },
  ...FAILURES,
  ...REFUSALS,
  { status: 200, body: '{"data": [{"id": 1, "na' },
  { status: 200, body: [] },
  { status: 200, body: 'null' },
];

const REQUESTS = 3000;

/** Every request to the API gets a random answer, until the gateway recovers. */
export function fallIll(gateway: DemoGateway, random: () => number): void {
  for (let count = 0; count < REQUESTS; count++) gateway.answer({ path: '/(api|server)/', ...anyOf(SYMPTOMS, random) });
}
