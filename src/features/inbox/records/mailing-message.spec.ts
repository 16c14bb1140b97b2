import { MailingMessage } from './mailing-message';

const inAnHour = new Date(Date.now() + 3_600_000);

describe('MailingMessage', () => {
  it.each([
    ['may go to somebody', { can_send: true, has_members: true }, 'canBeSent', true],
    ['goes to nobody yet', { can_send: true }, 'canBeSent', false],
    ['may not go', { can_send: false, is_for_club: true }, 'canBeSent', false],
    ['waits for its time', { send_at: inAnHour, state: 0 }, 'isScheduled', true],
    ['is on its way already', { send_at: inAnHour, state: 1 }, 'isScheduled', false],
    ['has had its time', { send_at: new Date(0), state: 0 }, 'isScheduled', false],
    ['goes to parents only', { has_members: true, target_group: 1 }, 'hasOnlyRepresentatives', true],
  ] as const)('%s', (_, data, rule, expected) => expect(new MailingMessage(data)[rule]).toBe(expected));

  it('is written with defaults for what nobody has chosen', () =>
    expect(new MailingMessage({ name: 'Camp', state: 2, can_send: true }).inCreateFormat).toEqual({
      name: 'Camp',
      sender_type: 0,
      subject: null,
      content: null,
      target_group: 0,
      is_for_club: false,
      send_at: null,
      team_group_id: null,
      member_ids: [],
      teams: [],
    }));
});
