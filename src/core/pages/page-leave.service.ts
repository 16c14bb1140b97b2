import { Injectable, inject } from '@angular/core';
import { type Observable, defer, of, take } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import type { UnsavedFormsService } from '@core/platform/unsaved-forms.service';

/** The question before unsaved changes are left behind. A stream that ends without a value means that the user stays. */
@Injectable({ providedIn: 'root' })
export class PageLeaveService {
  private readonly confirmation = inject(ConfirmService);
  private readonly watched = new Set<UnsavedFormsService>();

  /** Forms that disappear when the app starts anew. They are watched until the returned function is called. */
  watch(forms: UnsavedFormsService): () => void {
    this.watched.add(forms);
    return () => this.watched.delete(forms);
  }

  hasUnsavedInput(): boolean {
    return [...this.watched].some((forms) => forms.hasInput());
  }

  /** Asks only where the app starts anew over something that isn't saved. */
  confirmRestart(): Observable<void> {
    return defer(() => ([...this.watched].every((forms) => forms.canDeactivate()) ? of(undefined) : this.confirm()));
  }

  confirm(): Observable<void> {
    return this.confirmation
      .confirm({
        message: 'shared/hints.confirm_page_leave.title',
        description: 'shared/hints.confirm_page_leave.desc',
      })
      .pipe(take(1));
  }
}
