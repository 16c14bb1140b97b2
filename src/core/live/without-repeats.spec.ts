import { ReplaySubject } from 'rxjs';
import { withoutRepeats } from './without-repeats';

describe('withoutRepeats', () => {
  it('leaves out what happened before somebody listened', () => {
    const events$ = new ReplaySubject<number>(1);
    events$.next(1);
    const heard: number[] = [];
    withoutRepeats(events$).subscribe((event) => heard.push(event));
    events$.next(2);
    expect(heard).toEqual([2]);
  });
});
