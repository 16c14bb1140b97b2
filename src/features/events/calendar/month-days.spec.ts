import { Event } from '../records/event';
import { monthDays, monthWeeks, toCalendarEvents } from './month-days';

const [SUNDAY, MONDAY] = [0, 1] as const;

const event = (name: string, from: string, to = from): Event =>
  new Event({ id: name.charCodeAt(0), name, range: { from: `2026-03-${from}`, to: `2026-03-${to}` } });

/** The names of each day's events from top to bottom; days without any are left out. */
function march(...events: Event[]): Record<number, string> {
  const days = monthDays(new Date(2026, 2), MONDAY, toCalendarEvents(events));
  const busy = days.filter(({ events: shown }) => shown.length);
  return Object.fromEntries(
    busy.map(({ date, slotsEvents }) => [
      date.getDate(),
      slotsEvents.map(({ originalEvent, slot }) => `${originalEvent.name}${slot}`).join(' '),
    ]),
  );
}

describe('the days of a month', () => {
  it.each([
    ['a month of four weeks', new Date(2026, 1), SUNDAY, '1.2.', 28],
    ['a month that begins in the week before', new Date(2026, 2), MONDAY, '23.2.', 42],
    ['a month that begins with its week', new Date(2026, 5), MONDAY, '1.6.', 35],
    ['the month of summer time', new Date(2026, 9), MONDAY, '28.9.', 35],
  ])('%s', (_, month, weekStartsOn, first, count) => {
    const days = monthDays(month, weekStartsOn, []);
    expect([`${days[0].date.getDate()}.${days[0].date.getMonth() + 1}.`, days.length]).toEqual([first, count]);
    expect(days.every(({ date }) => date.getHours() === 0)).toBe(true);
    expect(monthWeeks(month, weekStartsOn).to.getDate()).toBe(days[days.length - 1].date.getDate());
  });

  it('give each event one line over all of its days', () => {
    const events = [event('C', '12 09:00:00'), event('B', '10', '12'), event('A', '09', '11')];
    expect(march(...events)).toEqual({ 9: 'A1', 10: 'A1 B2', 11: 'A1 B2', 12: 'C1 B2' });
  });

  it.each([
    ['an event that ends before it starts', event('A', '09', '08'), { 9: 'A1' }],
    ['an event without an end', new Event({ name: 'A', range: { from: '2026-03-09' } }), { 9: 'A1' }],
    ['an event without a time', new Event({ name: 'A' }), {}],
    ['an event until midnight', event('A', '09 18:00:00', '09 23:59:59'), { 9: 'A1' }],
  ])('%s', (_, one, shown) => expect(march(one)).toEqual(shown));
});
