import { DestroyRef, createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Observable, Subject, of, throwError } from 'rxjs';
import { shareUntilDestroyed } from './share-until-destroyed';

describe('shareUntilDestroyed', () => {
  const owner = () => createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));

  function listen<T>(stream$: Observable<T>): unknown[] {
    const heard: unknown[] = [];
    stream$.subscribe({
      next: (value) => heard.push(value),
      error: (error) => heard.push(error),
      complete: () => heard.push('end'),
    });
    return heard;
  }

  it('runs once for all, also after everybody has left', () => {
    const run = vi.fn();
    const source$ = new Subject<number>();
    const shared$ = new Observable<number>((subscriber) => {
      run();
      return source$.subscribe(subscriber);
    }).pipe(shareUntilDestroyed({ destroyRef: owner().get(DestroyRef) }));

    shared$.subscribe().unsubscribe();
    source$.next(1);
    expect(listen(shared$)).toEqual([1]);
    expect(run).toHaveBeenCalledTimes(1);
  });

  it.each([
    [of(1), [1, 'end']],
    [throwError(() => 'failure'), ['failure']],
  ])('tells late listeners how it ended %#', (source$: Observable<unknown>, heard) => {
    const shared$ = source$.pipe(shareUntilDestroyed({ destroyRef: owner().get(DestroyRef) }));
    listen(shared$);
    expect(listen(shared$)).toEqual(heard);
  });

  it('ends with its owner', () => {
    const injector = owner();
    const shared$ = injector.runInContext(() => new Subject<number>().pipe(shareUntilDestroyed()));
    const heard = listen(shared$);
    injector.destroy();
    expect(heard).toEqual(['end']);
  });

  it('needs an owner', () => expect(() => shareUntilDestroyed()).toThrow('destroyRef'));
});
