import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { Event } from '../records/event';
import { AlphaPipe } from './alpha.pipe';
import { EventAttendancesCountPipe } from './event-attendances-count.pipe';
import { EventAttendantsCountPipe } from './event-attendants-count.pipe';
import { EventStatusPipe } from './event-status.pipe';

const HOUR = 3_600_000;
const fromNow = (hours: number): Date => new Date(Date.now() + hours * HOUR);
const between = (from: number | null, to: number | null): object => ({
  from: from && fromNow(from),
  to: to && fromNow(to),
});

describe('EventStatusPipe', () => {
  const open = { purpose: 'application', is_active: true, range: between(48, 50) };
  it.each([
    ['modules.events/labels.event_canceled.val', { is_archived: true, range: between(-3, -1) }],
    ['modules.events/event_status.labels.event_is_past.abbr', { range: between(-3, -1) }],
    ['modules.events/event_status.labels.event_is_running.abbr', { range: between(-1, 1) }],
    ['modules.events/event_status.labels.event_is_not_active.abbr', { range: between(1, 2) }],
    [
      'modules.events/event_status.labels.event_starting_at.abbr',
      { range: between(1, 2), is_active: true, purpose: 'none' },
    ],
    ['modules.events/event_status.labels.enrollment_is_active.abbr', open],
    ['modules.events/event_status.labels.enrollment_is_active.abbr', { ...open, enrollment_range: between(-1, null) }],
    ['modules.events/event_status.labels.enrollment_starting_at.abbr', { ...open, enrollment_range: between(1, null) }],
    ['modules.events/event_status.labels.enrollment_ending_at.abbr', { ...open, enrollment_range: between(null, 1) }],
    ['modules.events/event_status.labels.enrollment_ended.abbr', { ...open, enrollment_range: between(null, -1) }],
  ])('says %s', (key, values) => {
    TestBed.configureTestingModule({ providers: [provideI18nTesting({ [key]: 'The text' }), EventStatusPipe] });
    expect(TestBed.inject(EventStatusPipe).transform(new Event(values)).text).toBe('The text');
  });
});

describe('The counts of an event', () => {
  const count = (event: object): string | null => TestBed.inject(EventAttendantsCountPipe).transform(new Event(event));

  it('tell how many come', () => {
    const texts = {
      'modules.members/labels.members_count.val': '{members_count, plural, one {# member} other {# members}}',
    };
    TestBed.configureTestingModule({ providers: [provideI18nTesting(texts), EventAttendantsCountPipe] });
    expect(count({ purpose: 'nomination', summary: { confirmed: 2, nominated: 3 } })).toBe('2 / 5');
    expect(count({ purpose: 'application' })).toBeNull();
    expect(count({ purpose: 'none', attendance_state: { total: 14 } })).toBe('14 members');
    expect(count({ purpose: 'none', range: between(-3, -1), summary: { total: {} } })).toBeNull();
  });

  it('tell those who keep the sheet how many staff stand on it', () => {
    const training = { purpose: 'none', event_type: { has_attendance: true } };
    const event = new Event({ ...training, attendance_state: { players: 12, organizers: 2, total: 14 } });
    const pipe = new EventAttendancesCountPipe();
    expect([pipe.transform(event, true), pipe.transform(event, false)]).toEqual(['12/2', 12]);
    expect(pipe.transform(new Event(training), true)).toBe('');
  });
});

describe('AlphaPipe', () => {
  it.each([
    ['#336699', 1, '#336699'],
    ['#000000', 0.25, '#bfbfbf'],
    ['hall', 0.5, 'hall'],
  ])('%s with %s is %s', (color, opacity, shade) => expect(new AlphaPipe().transform(color, opacity)).toBe(shade));
});
