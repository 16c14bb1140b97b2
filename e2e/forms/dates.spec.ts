import assert from 'node:assert/strict';
import { eventually, journey } from '../lib/journey.ts';
import { EventForm } from './event-form.ts';

/** Days on which the clocks change, in zones on both sides of Greenwich; in Havana and Cairo the midnight is missing. */
const DAYS = [
  { timezoneId: 'Europe/Prague', day: '2027-03-28', next: 'Monday, March 29', shown: '28/3/2027' },
  { timezoneId: 'Europe/Prague', day: '2027-10-30', next: 'Sunday, October 31', shown: '30/10/2027' },
  { timezoneId: 'America/Havana', day: '2027-03-13', next: 'Sunday, March 14', shown: '13/3/2027' },
  { timezoneId: 'Africa/Cairo', day: '2027-04-29', next: 'Friday, April 30', shown: '29/4/2027' },
  { timezoneId: 'Pacific/Auckland', day: '2027-09-25', next: 'Sunday, September 26', shown: '25/9/2027' },
  { timezoneId: 'America/Los_Angeles', day: '2027-11-06', next: 'Sunday, November 7', shown: '6/11/2027' },
];

const nextDay = (day: string): string => new Date(Date.parse(day) + 86_400_000).toISOString().slice(0, 10);

for (const { timezoneId, day, next, shown } of DAYS) {
  journey(`${day} stays ${day} in ${timezoneId}`, { signedIn: 'max', timezoneId }, async (stage) => {
    const event = { day, kick_off: `${day} 23:30:00`, camp: { from: day, to: day } };
    const form = await EventForm.open(stage, event);
    await eventually(async () =>
      assert.deepEqual(
        [await form.value('Day'), await form.value('Kick-off'), await form.value('Camp to')],
        [shown, `${shown} 23:30`, shown],
      ),
    );

    await form.pickOption('Position', 'Forward');
    const { day: sent, kick_off, camp, position } = await form.save();
    assert.deepEqual({ day: sent, kick_off, camp, position }, { ...event, position: 'forward' });

    await form.pickDay('Day', next);
    await form.pickDay('Kick-off', next);
    await form.pickDay('Camp from', next);
    const changed = await form.save();
    const tomorrow = nextDay(day);
    assert.deepEqual(
      [changed['day'], changed['kick_off'], changed['camp']],
      [tomorrow, `${tomorrow} 23:30:00`, { from: tomorrow, to: tomorrow }],
    );
  });
}
