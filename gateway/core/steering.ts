import type { Club } from '../data/clubs.ts';
import { Answer, noContent } from './answer.ts';
import { collectionNamed } from './collection.ts';
import type { Gateway } from './gateway.ts';
import { type Body, readJson } from './json-body.ts';
import { Refusal } from './refusal.ts';
import type { ScriptedAnswer } from './scripted-answers.ts';

interface Steered {
  gateway: Gateway;
  /** Whose records are meant. */
  club: Club;
  body: Body;
  params: string[];
}

const DONE = { done: true };

/** What tests and developers may ask of the gateway beside its API: see the README. */
const CALLS: [method: string, path: RegExp, call: (steered: Steered) => unknown][] = [
  ['POST', /^\/demo\/reset$/, ({ gateway }) => (gateway.reset(), DONE)],
  ['GET', /^\/demo\/requests$/, ({ gateway }) => gateway.log.all()],
  ['POST', /^\/demo\/answers$/, ({ gateway, body }) => (gateway.answers.add(body as unknown as ScriptedAnswer), DONE)],
  ['DELETE', /^\/demo\/answers$/, ({ gateway }) => (gateway.answers.clear(), noContent())],
  ['POST', /^\/demo\/tokens\/expire$/, expireTokens],
  ['GET', /^\/demo\/records\/([\w-]+)$/, (steered) => records(steered).all()],
  ['GET', /^\/demo\/records\/([\w-]+)\/([^/]+)$/, (steered) => records(steered).get(steered.params[1]) ?? missing()],
  ['PUT', /^\/demo\/records\/([\w-]+)\/([^/]+)$/, (steered) => records(steered).put(steered.params[1], steered.body)],
  [
    'DELETE',
    /^\/demo\/records\/([\w-]+)\/([^/]+)$/,
    (steered) => (records(steered).remove(steered.params[1]) ? noContent() : missing()),
  ],
  ['POST', /^\/demo\/events$/, sendEvent],
];

export function steer(gateway: Gateway, method: string, path: string, club: Club, content: Buffer): Answer {
  const call = CALLS.find(([itsMethod, pattern]) => itsMethod === method && pattern.test(path));
  if (!call) throw new Refusal('NotFound', { message: `There is no ${method} ${path}; see gateway/README.md.` });
  const params = [...(call[1].exec(path) ?? [])].slice(1).map(decodeURIComponent);
  const result = call[2]({ gateway, club, body: readJson(content), params });
  return result instanceof Answer ? result : new Answer(200, result);
}

const records = ({ gateway, club, params }: Steered) => gateway.world.records(collectionNamed(params[0]), club);

function missing(): never {
  throw new Refusal('NotFound');
}

function expireTokens({ gateway, body }: Steered): unknown {
  const { user_id, kind } = body;
  if (kind !== 'access' && kind !== 'refresh') {
    throw new Refusal('BadRequest', { message: 'The "kind" is "access" or "refresh".' });
  }
  gateway.desk.expire(Number(user_id), kind);
  return DONE;
}

function sendEvent({ gateway, body }: Steered): unknown {
  return { receivers: gateway.live.send(String(body['channel']), String(body['event']), body['payload'] ?? {}) };
}
