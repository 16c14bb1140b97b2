import { Pipe, type PipeTransform } from '@angular/core';
import { type FormControlStatus, type NgControl, NgModel } from '@angular/forms';
import { type Observable, concat, defer, distinctUntilChanged, map, of, switchMap, timer } from 'rxjs';

export type FormItemStatus = 'error' | 'success' | 'validating' | null;

const FORM_ITEM_STATUSES: Readonly<Record<FormControlStatus, FormItemStatus>> = {
  VALID: 'success',
  INVALID: 'error',
  PENDING: 'validating',
  DISABLED: null,
};

/** How a labelled form item marks itself: not at all before the user has changed something. */
@Pipe({ name: 'controlFormItemStatus$' })
export class ControlFormItemStatusPipe implements PipeTransform {
  transform(directive: NgControl | null | undefined): Observable<FormItemStatus> {
    if (!directive || directive instanceof NgModel) return of(null);
    const status$ = defer(() => of(directive.status as FormControlStatus | null));
    // The directive finds its control only after the elements stand.
    const changes$ = timer(0).pipe(switchMap(() => directive.statusChanges ?? of()));
    return concat(status$, changes$).pipe(
      map((status) => (directive.pristine ? null : (status as FormControlStatus | null))),
      distinctUntilChanged(),
      map((status) => status && FORM_ITEM_STATUSES[status]),
    );
  }
}
