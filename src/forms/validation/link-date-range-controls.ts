import type { FormControl } from '@angular/forms';
import { addMinutes, differenceInMinutes } from 'date-fns';
import { type Observable, defer, distinctUntilChanged, filter, map, merge, skip, startWith, tap } from 'rxjs';

type DateControl = FormControl<Date | null>;

/**
 * Keeps the end of a range after its start while somebody listens: an earlier start takes the end along until the end
 * is changed by hand, and a start that reaches the end moves it away by the default difference.
 */
export function linkDateRangeControls(
  start: DateControl,
  end: DateControl,
  defaultDifference: number,
): Observable<void> {
  return defer(() => {
    const keptDifference = start.value && end.value ? differenceInMinutes(end.value, start.value) : 0;
    let followedStart = start.value && end.value ? start.value : null;

    const endChanges$ = watchMoment(end).pipe(
      tap((value) => {
        const linkedEnd = start.value && addMinutes(start.value, keptDifference);
        if (value?.getTime() !== linkedEnd?.getTime()) followedStart = null;
      }),
    );
    const startChanges$ = watchMoment(start).pipe(
      filter((value) => value !== null),
      tap((value) => {
        if (followedStart && followedStart > value) {
          followedStart = value;
          end.setValue(addMinutes(value, keptDifference));
        }
        if (!end.value || value > end.value) end.setValue(addMinutes(value, defaultDifference));
        start.updateValueAndValidity({ emitEvent: false });
      }),
    );
    return merge(endChanges$, startChanges$).pipe(map(() => undefined));
  });
}

/** A control also tells its value when it is only validated again. That moves nothing. */
function watchMoment(control: DateControl): Observable<Date | null> {
  return control.valueChanges.pipe(
    startWith(control.value),
    distinctUntilChanged((previous, next) => previous?.getTime() === next?.getTime()),
    skip(1),
  );
}
