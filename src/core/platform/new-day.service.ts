import { Injectable } from '@angular/core';
import { startOfTomorrow } from 'date-fns/startOfTomorrow';
import {
  type Observable,
  defer,
  distinctUntilChanged,
  map,
  repeat,
  share,
  skip,
  startWith,
  switchMap,
  timer,
} from 'rxjs';
import { formatWireDate } from '@core/lib/format-wire-date';
import { appReturns } from './app-returns';

const midnights$ = defer(() => timer(startOfTomorrow())).pipe(repeat());

/** Phones keep an app overnight, with pages that still call yesterday "today". */
@Injectable({ providedIn: 'root' })
export class NewDayService {
  /** Speaks at midnight, or when the user comes back on another day: timers sleep with the phone. */
  readonly newDay$: Observable<unknown> = defer(() =>
    appReturns().pipe(
      startWith(undefined),
      switchMap(() => midnights$.pipe(startWith(undefined))),
      map(() => formatWireDate(new Date())),
      distinctUntilChanged(),
      skip(1),
    ),
  ).pipe(share());
}
