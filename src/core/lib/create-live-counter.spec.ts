import { ReplaySubject, Subject } from 'rxjs';
import { createLiveCounter } from './create-live-counter';

describe('createLiveCounter', () => {
  it('counts new events only, and never below the least value', () => {
    const add$ = new ReplaySubject<void>(1);
    const subtract$ = new Subject<void>();
    add$.next();
    const counts: number[] = [];
    createLiveCounter({ initialValue: 1, minValue: 0, add$, subtract$ }).subscribe((count) => counts.push(count));
    for (const event$ of [add$, subtract$, subtract$, subtract$, add$]) event$.next();
    expect(counts).toEqual([1, 2, 1, 0, 0, 1]);
  });
});
