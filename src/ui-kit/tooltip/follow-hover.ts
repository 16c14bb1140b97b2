import {
  type Observable,
  debounceTime,
  distinctUntilChanged,
  fromEvent,
  map,
  merge,
  switchMap,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import type { InitializedTooltip } from './tooltip-initializer.token';

const TIME_TO_SHOW = 150;
const TIME_TO_SETTLE = 200;

/** Shows a tooltip when the pointer rests on the element, and hides it once the pointer has left both. */
export function followHover(element: HTMLElement, tooltip: InitializedTooltip): Observable<unknown> {
  return fromEvent(element, 'pointerenter').pipe(
    switchMap(() => timer(TIME_TO_SHOW).pipe(takeUntil(fromEvent(element, 'pointerleave')))),
    switchMap(() => isInside(element, tooltip.show())),
    tap((isInside) => !isInside && tooltip.hide()),
  );
}

function isInside(element: HTMLElement, tooltipElement: HTMLElement): Observable<boolean> {
  return merge(
    fromEvent(tooltipElement, 'pointerenter').pipe(map(() => true)),
    merge(fromEvent(element, 'pointerleave'), fromEvent(tooltipElement, 'pointerleave')).pipe(map(() => false)),
  ).pipe(debounceTime(TIME_TO_SETTLE), distinctUntilChanged());
}
