import { FormControl } from '@angular/forms';
import { linkDateRangeControls } from './link-date-range-controls';

const at = (time: string): Date => new Date(`2024-05-01T${time}:00`);

/** "start 12:00" and "end 15:00" are what the user chooses. */
function play(start: string | null, end: string | null, ...choices: string[]): string {
  const controls = {
    start: new FormControl(start ? at(start) : null),
    end: new FormControl(end ? at(end) : null),
  };
  const link = linkDateRangeControls(controls.start, controls.end, 60).subscribe();
  for (const [name, time] of choices.map((choice) => choice.split(' '))) {
    controls[name as keyof typeof controls].setValue(at(time));
  }
  link.unsubscribe();
  return [controls.start, controls.end].map(({ value }) => value?.toTimeString().slice(0, 5)).join('–');
}

describe('linkDateRangeControls', () => {
  it.each([
    ['an earlier start takes the end along', ['10:00', '11:00', 'start 09:00'], '09:00–10:00'],
    ['a later start before the end leaves it', ['10:00', '11:00', 'start 10:30'], '10:30–11:00'],
    ['an end set by hand stays', ['10:00', '11:00', 'end 15:00', 'start 09:00'], '09:00–15:00'],
    ['but not before the start', ['10:00', '11:00', 'end 15:00', 'start 16:00'], '16:00–17:00'],
    ['the same end again changes nothing', ['10:00', '11:00', 'end 11:00', 'start 09:00'], '09:00–10:00'],
    ['nor does the same start', ['12:00', '13:00', 'end 11:00', 'start 12:00'], '12:00–11:00'],
    ['an empty range begins with the default', [null, null, 'start 10:00'], '10:00–11:00'],
    ['and goes on with it', [null, null, 'start 10:00', 'start 12:00'], '12:00–13:00'],
  ] as const)('%s', (_rule, [start, end, ...choices], range) => {
    expect(play(start, end, ...choices)).toBe(range);
  });
});
