import { type Observable, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';

/**
 * Sees through what somebody has confirmed, also when the page is left meanwhile: a request that is broken off may or may
 * not have done its work. To be called where `inject` works.
 */
export function runToEnd(): (action$: Observable<unknown>) => void {
  const tellFailure = tellsFailures();
  return (action$) => {
    action$.pipe(take(1)).subscribe({ error: tellFailure });
  };
}
