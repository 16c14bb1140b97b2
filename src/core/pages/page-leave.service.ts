import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, Subject, concat, defer, finalize, of, take, takeUntil } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import type { UnsavedFormsService } from '@core/platform/unsaved-forms.service';

/**
 * The question before somebody leaves what isn't saved, or is just being saved. A stream that ends without a value means
 * that the user stays.
 */
@Injectable({ providedIn: 'root' })
export class PageLeaveService {
  private readonly confirmation = inject(ConfirmService);
  private readonly watched = new Set<UnsavedFormsService>();
  /** For each change without an answer yet, the forms that were filled in when it was sent. */
  private readonly onTheirWay = new Set<readonly object[]>();
  private readonly sent$ = new Subject<void>();
  private readonly answered$ = new Subject<void>();

  /** Forms that disappear when the app starts anew. They are watched until the returned function is called. */
  watch(forms: UnsavedFormsService): () => void {
    this.watched.add(forms);
    return () => this.watched.delete(forms);
  }

  hasUnsavedInput(): boolean {
    return [...this.watched].some((forms) => forms.hasInput());
  }

  /** While somebody listens, the change counts as on its way, together with what is filled in now. */
  whileSaving<T>(save$: Observable<T>): Observable<T> {
    return defer(() => {
      const forms = this.touchedForms();
      this.onTheirWay.add(forms);
      this.sent$.next();
      return save$.pipe(
        finalize(() => {
          this.onTheirWay.delete(forms);
          this.answered$.next();
        }),
      );
    });
  }

  get isSaving(): boolean {
    return this.onTheirWay.size > 0;
  }

  /** Leaving would discard nothing: what the user has filled in is sent, and may arrive. */
  private isInputOnItsWay(): boolean {
    const sent = [...this.onTheirWay].flat();
    return this.touchedForms().some((form) => sent.includes(form));
  }

  /** Asks only where the app starts anew over something that isn't saved, and no longer when it is saved meanwhile. */
  confirmRestart(): Observable<void> {
    const nothingToLose$ = defer(() => (this.mayLeave() ? of(undefined) : EMPTY));
    return concat(
      nothingToLose$,
      defer(() => this.confirm()),
      nothingToLose$,
    ).pipe(take(1));
  }

  /**
   * The question about what is on its way goes when its answer comes: the user sees what has become of it. The one about what
   * would be discarded goes when that is sent after all, by a form that has waited for something.
   */
  confirm({ isOnItsWay } = { isOnItsWay: this.isInputOnItsWay() }): Observable<void> {
    return this.confirmation
      .confirm({
        message: 'shared/hints.confirm_page_leave.title',
        description: isOnItsWay ? 'shared/hints.leave_while_saving.desc' : 'shared/hints.confirm_page_leave.desc',
      })
      .pipe(take(1), takeUntil(isOnItsWay ? this.answered$ : this.sent$));
  }

  private mayLeave(): boolean {
    return [...this.watched].every((forms) => forms.canDeactivate());
  }

  private touchedForms(): readonly object[] {
    return [...this.watched].flatMap((forms) => forms.touchedForms());
  }
}
