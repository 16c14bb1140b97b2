import { type MonoTypeOperatorFunction, ReplaySubject, share } from 'rxjs';
import { type Owned, takeUntilDestroyed } from './take-until-destroyed';

export interface SharedOwned extends Owned {
  /** Start afresh for the next listener once all have left. */
  resetOnRefCountZero?: boolean;
}

/** One run for all listeners until the owner ends; late ones get the last value, the failure or the end. */
export function shareUntilDestroyed<T>(options: SharedOwned = {}): MonoTypeOperatorFunction<T> {
  const untilDestroyed = takeUntilDestroyed<T>(options);
  return (source$) =>
    source$.pipe(
      untilDestroyed,
      share({
        connector: () => new ReplaySubject<T>(1),
        resetOnError: false,
        resetOnComplete: false,
        resetOnRefCountZero: options.resetOnRefCountZero ?? false,
      }),
    );
}
