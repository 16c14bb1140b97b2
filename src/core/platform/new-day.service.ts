import { Injectable } from '@angular/core';
import { type Observable, defer, distinctUntilChanged, map, share, skip, startWith } from 'rxjs';
import { formatWireDate } from '@core/lib/format-wire-date';
import { appReturns } from './app-returns';

/** Phones keep an app overnight, with pages that still call yesterday "today". */
@Injectable({ providedIn: 'root' })
export class NewDayService {
  /** Speaks when the user comes back on another day. */
  readonly newDay$: Observable<unknown> = defer(() =>
    appReturns().pipe(
      startWith(undefined),
      map(() => formatWireDate(new Date())),
      distinctUntilChanged(),
      skip(1),
    ),
  ).pipe(share());
}
