import type { AbstractControl } from '@angular/forms';
import {
  EMPTY,
  type Observable,
  catchError,
  defer,
  distinctUntilChanged,
  filter,
  of,
  retry,
  skip,
  startWith,
  switchMap,
  take,
  throwError,
} from 'rxjs';
import { TooFrequentEmissions } from '@core/errors/too-frequent-emissions';
import { limitEmissionRate } from '@core/lib/limit-emission-rate';
import { holdsUnreadableText } from '@forms/controls/own-validator/holds-unreadable-text';

export interface FieldWatch<T> {
  isSame: (before: unknown, now: unknown) => boolean;
  /** Asks the gateway. Its first answer counts, unless the field has changed again before it comes. */
  ask: () => Observable<T>;
  /** One request that fails costs nothing but its answer. */
  reportFailure: (error: unknown) => void;
  reportTooFrequentEmissions: (error: TooFrequentEmissions) => void;
}

/** Asks the gateway after each change of a field. Two fields that keep answering each other are held up. */
export function watchFieldChanges<T>(control: AbstractControl, watch: FieldWatch<T>): Observable<T> {
  const changes$ = defer(() => control.valueChanges.pipe(startWith(control.value as unknown))).pipe(
    distinctUntilChanged(watch.isSame),
    skip(1),
    filter(() => !holdsUnreadableText(control)),
    limitEmissionRate({ timeFrame: 2000, maxEmissionsCount: 4 }),
  );
  const answer$ = defer(watch.ask).pipe(
    take(1),
    catchError((error: unknown) => {
      watch.reportFailure(error);
      return EMPTY;
    }),
  );
  return changes$.pipe(
    switchMap(() => answer$),
    retry({
      delay: (error: unknown) => {
        if (!(error instanceof TooFrequentEmissions)) return throwError(() => error);
        watch.reportTooFrequentEmissions(error);
        return of(null);
      },
    }),
  );
}
