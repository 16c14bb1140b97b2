import { inject } from '@angular/core';
import type { CanDeactivateFn } from '@angular/router';
import { catchError, defaultIfEmpty, map, of, tap } from 'rxjs';
import { UnsavedFormsService } from '@core/platform/unsaved-forms.service';
import { PageLeaveService } from './page-leave.service';

/** Asks before a page with unsaved changes is left. */
export const confirmPageLeaveGuard: CanDeactivateFn<unknown> = () => {
  const forms = inject(UnsavedFormsService, { optional: true });
  if (!forms || forms.canDeactivate()) return true;

  return inject(PageLeaveService)
    .confirm()
    .pipe(
      tap(() => forms.leavePage()),
      map(() => true),
      defaultIfEmpty(false),
      catchError(() => of(false)),
    );
};
