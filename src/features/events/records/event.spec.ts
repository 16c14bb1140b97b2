import { Event } from './event';
import { EventType } from './event-type';

const NOW = new Date(2027, 4, 12, 18, 0);
const HOUR = 3_600_000;
const fromNow = (hours: number): Date => new Date(NOW.getTime() + hours * HOUR);
/** An open event that lasts from the first hour to the second, counted from now. */
const eventAt = (from: number, to: number, more: object = {}): Event =>
  new Event({ purpose: 'none', is_active: true, range: { from: fromNow(from), to: fromNow(to) }, ...more });
const enrollment = (from: number | null, to: number | null): object => ({
  enrollment_range: { from: from === null ? null : fromNow(from), to: to === null ? null : fromNow(to) },
});
const training = { event_type: { has_attendance: true } };

describe('Event', () => {
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: NOW }));
  afterEach(() => vi.useRealTimers());

  it.each([
    ['a meeting tomorrow', eventAt(24, 25), 'ahead open'],
    ['a meeting that isn’t active', eventAt(24, 25, { is_active: false }), ''],
    ['a cancelled meeting', eventAt(24, 25, { is_archived: true }), ''],
    ['a meeting that runs', eventAt(-1, 1), 'started'],
    ['a meeting that is over', eventAt(-3, -1), 'started past'],
    ['a meeting without a time', new Event({ purpose: 'none', is_active: true }), 'ahead open'],
    ['a meeting with an unreadable time', eventAt(1, 2, { range: { from: 'soon', to: 'later' } }), 'ahead open'],
    ['a meeting whose answers have ended', eventAt(24, 25, enrollment(null, -1)), ''],
    [
      'a training whose sheet is closed',
      eventAt(24, 25, { ...training, ...enrollment(null, -1) }),
      'closed reopenable',
    ],
    ['a closed training that runs', eventAt(-1, 1, { ...training, ...enrollment(null, -2) }), 'started closed'],
    ['a camp that opens tomorrow', eventAt(48, 50, { purpose: 'application', ...enrollment(24, 40) }), 'later'],
    ['a camp whose sign-up has ended', eventAt(48, 50, { purpose: 'application', ...enrollment(-9, -1) }), 'ahead'],
    ['a match to answer', eventAt(48, 50, { purpose: 'nomination', ...enrollment(-9, 9) }), 'ahead open'],
    ['a late call for helpers', eventAt(48, 50, { purpose: 'organizing', ...enrollment(-9, -1) }), 'ahead open'],
  ])('%s', (_, event, expected) => {
    const states = {
      started: event.has_started,
      past: event.is_past,
      closed: event.is_attendance_closed,
      reopenable: event.can_reopen_attendance,
      later: event.enrollmentStartingInFuture,
      ahead: event.is_present,
      open: event.is_enrollable,
    };
    const holding = Object.entries(states).filter(([, holds]) => holds);
    expect(holding.map(([name]) => name).join(' ')).toBe(expected);
  });

  it.each([
    ['23:59 to midnight', [2027, 4, 12, 23, 59], [2027, 4, 13, 0, 0], false],
    ['midnight to 23:59', [2027, 4, 13, 0, 0], [2027, 4, 13, 23, 59], true],
    ['over the hour that summer time skips', [2027, 2, 28, 1, 30], [2027, 2, 28, 3, 30], true],
    ['over the hour that comes twice', [2027, 9, 31, 1, 30], [2027, 9, 31, 3, 30], true],
  ] as const)('%s lies on one day: %s', (_, from, to, isOneDay) => {
    const [start, end] = [from, to].map(([year, month, day, hour, minute]) => new Date(year, month, day, hour, minute));
    expect(new Event({ range: { from: start, to: end } }).is_single_day_event).toBe(isOneDay);
  });

  it.each([
    [23.9, true],
    [24, false],
    [-5, true],
  ])('that starts in %s hours is less than a day away: %s', (hours, isClose) => {
    expect(eventAt(hours, hours + 1).lessThenDayBefore).toBe(isClose);
  });

  const nomination = { purpose: 'nomination', summary: { confirmed: 4, alternates_confirmed: 1 } };
  it.each([
    ['a match', { ...nomination, capacity_main: 5, capacity_alt: 2 }, [5, 4, 2, 1, 1, false]],
    ['a full match', { ...nomination, capacity_main: 3, capacity_alt: 0 }, [5, 4, 0, 0, 0, true]],
    ['unlimited substitutes', { ...nomination, capacity_main: 10, capacity_alt: null }, [5, 4, null, 6, null, false]],
    ['no limit', nomination, [5, 4, null, null, null, false]],
    [
      'a camp',
      {
        purpose: 'application',
        summary: { attending: 2, alternates_attending: 1, confirmed: 3 },
        capacity_main: 9,
        capacity_alt: 0,
      },
      [6, 5, 3, 4, 0, false],
    ],
    [
      'a training',
      { purpose: 'none', ...training, summary: { players: { expected_confirmed: 7, other_confirmed: 1 }, total: {} } },
      [8, 8, null, null, null, false],
    ],
    [
      'a meeting',
      { purpose: 'none', summary: { total: { expected_confirmed: 7, other_confirmed: 1 } } },
      [8, 8, null, null, null, false],
    ],
    ['a meeting without a summary', { purpose: 'none' }, [0, 0, null, null, null, false]],
  ])('counts who comes and what is free: %s', (_, json, expected) => {
    const event = new Event(json);
    expect([
      event.positiveAttendance,
      event.positiveAttendanceWithoutAlternates,
      event.availableCapacity,
      event.availableMainCapacity,
      event.availableAltCapacity,
      event.mainCapacityIsFull,
    ]).toEqual(expected);
  });

  it('survives being copied', () => {
    const event = new Event({
      id: 3,
      purpose: 'nomination',
      summary: { confirmed: 4 },
      my_attendance: { id: 9, is_attending: true },
      _permissions: { basic: { attend: true } },
    });
    expect(new Event(event)).toEqual(event);
  });

  it('is created with defaults and updated with what it holds', () => {
    const given = { season_id: 1, name: 'Training', event_type_id: 2, purpose: 'none' };
    const range = { from: '2027-05-12 18:00:00', to: '2027-05-12 19:30:00' };
    const event = new Event({ ...given, range });
    expect(event.inUpdateFormat).toEqual({ ...given, range });
    expect(event.inCreateFormat).toMatchObject({
      ...given,
      range,
      comments_enabled: true,
      is_active: false,
      bonus_type: 0,
      capacity_alt: null,
      enrollment_range: { from: null, to: null },
      birth_year_range: { from: null, to: null },
      payment_group_ids: [],
      attendants: null,
    });
    expect(event.inCreateFormat).not.toHaveProperty('visible_on_calendar');
  });

  it('keeps files and documents apart', () => {
    const event = new Event({
      attachments: [
        { id: 1, type: 15 },
        { id: 2, type: 8 },
      ],
    });
    expect([event.fileAttachments, event.documentAttachments].map(([first]) => first.id)).toEqual([1, 2]);
    expect(new Event({}).fileAttachments).toEqual([]);
  });
});

describe('EventType', () => {
  it.each([
    ['#ffff00', '#000000'],
    ['#000080', '#ffffff'],
    ['', '#ffffff'],
  ])('%s is written on in %s', (color, text) => expect(new EventType({ color }).invertedColor).toBe(text));
});
