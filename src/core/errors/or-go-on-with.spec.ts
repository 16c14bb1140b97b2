import { EMPTY, NEVER, type Observable, concat, of, throwError, timer } from 'rxjs';
import { orGoOnWith } from './or-go-on-with';

describe('orGoOnWith', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it.each<[string, Observable<unknown>, unknown[]]>([
    ['takes the answer', of('Emily'), ['Emily']],
    ['takes a late one', timer(4000), [0]],
    ['follows what comes long after', concat(of('Emily'), timer(60_000)), ['Emily', 0]],
    ['goes on after a refusal', throwError(() => new Error('Not for you')), [null]],
    ['goes on after an empty end', EMPTY, [null]],
    ['goes on without an answer', NEVER, [null]],
  ])('%s', (_, answer$, expected) => {
    const heard: unknown[] = [];
    answer$.pipe(orGoOnWith(null)).subscribe((value) => heard.push(value));
    vi.advanceTimersByTime(70_000);
    expect(heard).toEqual(expected);
  });
});
