import { EMPTY, NEVER, type Observable, Subject, concat, of } from 'rxjs';
import { switchMapToEnd } from './switch-map-to-end';

describe('switchMapToEnd', () => {
  it.each<[string, Observable<string>, string[]]>([
    ['stays open after an answer', of('answer'), ['answer']],
    ['waits for an answer', NEVER, []],
    ['ends when none will come', EMPTY, ['end']],
    ['reads all of several answers', concat(of('first'), of('second')), ['first', 'second']],
  ])('%s', (_, answer$, expected) => {
    const source$ = new Subject<void>();
    const heard: string[] = [];
    source$.pipe(switchMapToEnd(() => answer$)).subscribe({
      next: (value) => heard.push(value),
      complete: () => heard.push('end'),
    });
    source$.next();
    expect(heard).toEqual(expected);
  });
});
