import { StatusColor } from '@core/values/status-color';
import { EventAttendance } from './event-attendance';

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
