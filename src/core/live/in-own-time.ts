import { type MonoTypeOperatorFunction, audit, defer, of, share, switchMap, timer } from 'rxjs';
import { isVisible } from '@core/lib/is-visible';
import { whenShown } from '@core/lib/when-shown';

/** Milliseconds. */
const PAUSE = { shortest: 1000, longest: 10_000 };

/** One pause for all that is told meanwhile: whoever waits for its end hears of it together. */
const ownTime$ = defer(() => timer(PAUSE.shortest + Math.random() * (PAUSE.longest - PAUSE.shortest))).pipe(share());

/**
 * For news that makes a page ask the gateway. All phones of a club are told at the same moment, and hundreds would ask at the
 * same moment: each takes a pause of its own, and asks once for all that has come until then.
 */
export const inOwnTime = <T>(): MonoTypeOperatorFunction<T> => audit(() => ownTime$);

/** The same for an element whose page may lie beneath others. Whoever opens the page finds the news at once. */
export const inOwnTimeOnceSeen = <T>(element: Element): MonoTypeOperatorFunction<T> =>
  audit(() => {
    const page = element.closest('.ion-page')?.querySelector(':scope > ion-content') ?? element;
    return (isVisible(page) ? ownTime$ : of(0)).pipe(switchMap(() => whenShown(page)));
  });
