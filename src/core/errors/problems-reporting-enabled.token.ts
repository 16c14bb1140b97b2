import { InjectionToken } from '@angular/core';
import { type Observable, of } from 'rxjs';

/** Whether users may report problems. */
export const PROBLEMS_REPORTING_ENABLED = new InjectionToken<() => Observable<boolean>>('PROBLEMS_REPORTING_ENABLED', {
  factory: () => () => of(false),
});
