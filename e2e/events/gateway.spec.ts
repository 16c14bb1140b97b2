import assert from 'node:assert/strict';
import { after, beforeEach, describe, test } from 'node:test';
import { DemoGateway } from '../lib/demo-gateway.ts';
import { as, ask } from '../lib/wire.ts';
import { inHours, putEvent } from './put-event.ts';

const gateway = await DemoGateway.start();
after(() => gateway.close());
beforeEach(() => gateway.reset());

type Json = Record<string, unknown>;

const event = (fields: Json): void => putEvent(gateway, 9001, fields);
const answer = async (fields: Json): Promise<string> => {
  const body = { event_id: 9001, ...fields };
  const answered = await ask(gateway, 'POST event-attendances', { body, headers: as(gateway, 'ann') });
  return (answered.body as { type?: string }).type ?? String(answered.status);
};

describe('answers to events', () => {
  const training = { purpose: 'none', event_type_id: 1 };
  const cases: [name: string, fields: Json, answer: Json, expected: string][] = [
    ['a meeting', { purpose: 'none', event_type_id: 4 }, { is_attending: true }, '201'],
    ['a training', training, { attendance_type_id: 2 }, '201'],
    ['a training without an excuse', training, { attendance_type_id: 3 }, 'ValidationError'],
    ['a training as a coach', training, { attendance_type_id: 5 }, 'ValidationError'],
    [
      'a closed training',
      { ...training, enrollment_range: { to: inHours(-1) } },
      { attendance_type_id: 1 },
      'ConditionsNotMet',
    ],
    ['a match without a nomination', { purpose: 'nomination' }, { is_attending: true }, 'ConditionsNotMet'],
    [
      'a full camp',
      { purpose: 'application', capacity_main: 0, capacity_alt: 0 },
      { is_attending: true },
      'LimitReached',
    ],
    ['a full camp, declined', { purpose: 'application', capacity_main: 0 }, { is_attending: false }, '201'],
    [
      'an event that has begun',
      { purpose: 'none', range: { from: inHours(-1) } },
      { is_attending: true },
      'ConditionsNotMet',
    ],
    ['an event of another team', { team_ids: [9] }, { is_attending: true }, 'NotFound'],
  ];
  for (const [name, fields, body, expected] of cases) {
    test(`${name}: ${expected}`, async () => {
      event(fields);
      assert.equal(await answer(body), expected);
    });
  }

  test('a saved sheet comes back whole and can be locked; parents may not save it', async () => {
    event(training);
    await answer({ attendance_type_id: 3, attendance_note: 'Fever' });
    const body = { event_attendances: [{ member_id: 201, attendance_type_id: 1 }], lock_attendance: true };
    const save = (person: 'ann' | 'max') =>
      ask(gateway, 'PATCH events/9001/attendances', { body, headers: as(gateway, person) });
    assert.equal((await save('ann')).status, 403);
    const { data } = (await save('max')).body as { data: Json[] };
    assert.deepEqual(data.map(({ member_id, is_attending }) => [member_id, is_attending]).sort(), [
      [201, true],
      [71, false],
    ]);
    assert.equal(await answer({ attendance_type_id: 1 }), 'ConditionsNotMet');
  });
});
