import { ErrorHandler, inject } from '@angular/core';
import { type Observable, catchError, map, of } from 'rxjs';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';

/** What a filter offers of a list; nothing when the list can't be had. To be called where `inject` works. */
export function loadOptions<T>(
  records$: Observable<readonly T[]>,
  toOption: (record: T) => SelectControlOption,
): Observable<readonly SelectControlOption[]> {
  const errorHandler = inject(ErrorHandler);
  return records$.pipe(
    map((records) => records.map(toOption)),
    catchError((error: unknown) => {
      errorHandler.handleError(error);
      return of([]);
    }),
  );
}
