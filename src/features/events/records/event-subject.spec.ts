import { Event } from './event';
import {
  type EventRow,
  canSetEventPurpose,
  getPositiveAttendance,
  isNominationEvent,
  isPastEvent,
} from './event-subject';

const row = (values: Record<string, unknown>, extra_data: EventRow['extra_data'] = {}): EventRow =>
  ({
    properties: Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }])),
    extra_data,
  }) as EventRow;

describe('A row of the events grid', () => {
  it('is told apart as the record is', () => {
    expect(isNominationEvent(row({ purpose: 'nomination' }))).toBe(true);
    expect(getPositiveAttendance(row({ purpose: 'nomination' }, { summary: { confirmed: 2 } }))).toBe(2);
  });

  it.each([
    [{}, false],
    [{ range_to: '2001-01-01 10:00:00' }, true],
    [{ range_to: 'soon' }, false],
    [{ is_past: true }, true],
    [{ is_past: false, range_to: '2001-01-01 10:00:00' }, false],
  ])('with %o is past: %s', (values, isPast) => expect(isPastEvent(row(values))).toBe(isPast));

  it.each([
    [row({ purpose: 'none' }), true],
    [row({ purpose: 'none', is_archived: true }), false],
    [row({ purpose: 'none' }, { event_type: { has_attendance: true } }), false],
    [row({ purpose: 'none', is_past: true }), false],
    [row({ purpose: 'application' }), false],
    [new Event({}), false],
  ])('may get a purpose while it has none (%#)', (subject, may) => expect(canSetEventPurpose(subject)).toBe(may));
});
