import { StatusColor } from '@core/values/status-color';
import { EventAttendance } from './event-attendance';
import { groupAttendantsByRole } from './group-attendants-by-role';

const { success, warning, error, default: plain } = StatusColor;
const event = (purpose: string, has_attendance = false): object => ({
  event: { purpose, event_type: { has_attendance } },
});

describe('EventAttendance', () => {
  it.each([
    [{}, plain],
    [{ ...event('nomination'), is_attending: true, is_approved: false }, error],
    [{ ...event('nomination'), is_attending: true }, success],
    [{ ...event('application'), is_attending: true }, plain],
    [{ ...event('organizing'), is_approved: true }, success],
    [{ ...event('none'), is_attending: false }, error],
    [{ ...event('none', true), is_attending: false }, plain],
    [{ ...event('organizing'), is_approved: true, reward_type: 1 }, warning],
    [
      { ...event('organizing'), reward_type: 1, reward_stated_at: '2027-01-01 10:00:00', reward_approved: true },
      success,
    ],
  ])('%o has a colour', (values, color) => {
    const attendance = new EventAttendance({ reward_type: 0, ...values });
    expect([attendance.attendanceStateColor, attendance.canBeDeleted]).toEqual([color, color !== success]);
  });
});

describe('groupAttendantsByRole', () => {
  it('sorts players by position and name, staff by role', () => {
    const named = (last_name: string, values: object): EventAttendance =>
      new EventAttendance({ member: { last_name }, ...values });
    const first = { is_player: true, position: { order: 1 } };
    const { playerMembers, organizerMembers, otherMembers } = groupAttendantsByRole([
      named('Aal', { is_player: true }),
      named('Beta', first),
      null,
      named('Alpha', { ...first, is_organizer: true }),
      named('Coach', { is_organizer: true, trainer_role: { order: 2 } }),
      named('Guest', {}),
    ]);
    const names = [playerMembers, organizerMembers, otherMembers].map((list) =>
      list.map(({ member }) => member?.last_name),
    );
    expect(names).toEqual([['Alpha', 'Beta', 'Aal'], ['Coach', 'Alpha'], ['Guest']]);
  });
});
