import { inject } from '@angular/core';
import type { CanDeactivateFn } from '@angular/router';
import { catchError, defaultIfEmpty, map, of, take } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { UnsavedFormsService } from '@core/platform/unsaved-forms.service';

/** Asks before a page with unsaved changes is left. */
export const confirmPageLeaveGuard: CanDeactivateFn<unknown> = () => {
  const forms = inject(UnsavedFormsService, { optional: true });
  if (!forms || forms.canDeactivate()) return true;

  return inject(ConfirmService)
    .confirm({ message: 'shared/hints.confirm_page_leave.title', description: 'shared/hints.confirm_page_leave.desc' })
    .pipe(
      take(1),
      map(() => true),
      defaultIfEmpty(false),
      catchError(() => of(false)),
    );
};
