import { Component, DestroyRef, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import {
  BehaviorSubject,
  EMPTY,
  type Observable,
  catchError,
  defer,
  finalize,
  map,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { isGone } from '@core/errors/is-gone';
import { tellsFailures } from '@core/errors/tells-failures';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { ConfirmService } from '@core/platform/confirm.service';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { type DraftConfirmOptions, DraftConfirmService } from '@core/platform/draft-confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { confirmMissingFiles } from '@forms/modal-form/confirm-missing-files';
import { LoadingService } from '@kit/loading/loading.service';
import { DraftsApiService } from '../drafts/drafts-api.service';
import type { BaseDraftEntityWithPermissions } from '../records/base-draft-entity-with-permissions';
import { Draft } from '../records/draft';

export interface DraftData<T> {
  /** The record as it would be submitted; it names the draft that it was opened from. */
  payload: T;
  customId: string | null;
}

/** Base of forms whose input is worth keeping: who closes one half-way may finish it later. */
@Component({ selector: 'qor-base-draft-form', template: '' })
export abstract class BaseDraftFormComponent<T extends BaseDraftEntityWithPermissions> extends BaseFormComponent<T> {
  private readonly draftsApi = inject(DraftsApiService);
  private readonly draftConfirm = inject<DraftConfirmService<Draft>>(DraftConfirmService);
  private readonly confirmService = inject(ConfirmService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly loading = inject(LoadingService);
  private readonly tellFailure = tellsFailures();
  protected readonly ownDestroyRef = inject(DestroyRef);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });

  abstract readonly formDraftOptions: DraftConfirmOptions;

  readonly isDraftDeleting$ = new BehaviorSubject(false);

  abstract getDraftData(): DraftData<T>;

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.isDraftDeleting$.complete();
  }

  /** Asked when the dialog closes over unsaved input. A draft that can't be saved keeps it open. */
  readonly dectivateFormFn$ = (): Observable<boolean> =>
    defer(() => confirmMissingFiles(this.confirmService, this.modalFormProperties ?? {})).pipe(
      switchMap(() => {
        const { payload, customId } = this.getDraftData();
        const { reference_type } = this.formDraftOptions;
        const draft = new Draft({ id: payload.draft_id, reference_type, payload, custom_id: customId });
        const ask = () => this.draftConfirm.saveOrOpenDraftDialog(this.formDraftOptions, draft);
        if (!draft.id) return ask();
        return this.loading
          .withLoading(this.updateDraft(draft))
          .pipe(catchError((error: unknown) => (isGone(error) ? ask() : throwError(() => error))));
      }),
      catchError((error: unknown) => {
        this.tellFailure(error);
        return EMPTY;
      }),
    );

  deleteDraft(draftId: number | null | undefined): void {
    if (!draftId || this.isDraftDeleting$.value) return;
    this.isDraftDeleting$.next(true);
    this.confirmService
      .confirm({ message: 'modules.drafts/actions.delete.title' })
      .pipe(
        switchMap(() => this.draftsApi.deleteById(draftId)),
        take(1),
        finalize(() => this.isDraftDeleting$.next(false)),
      )
      .subscribe({
        next: () => {
          if (this.ownDestroyRef.destroyed) return;
          // Only now: whoever closes the form after a failure is still offered to keep it.
          this.form?.markAsUntouched();
          this.dialog?.close();
        },
        error: this.tellFailure,
      });
  }

  private updateDraft(draft: Draft): Observable<boolean> {
    const ignoreInterceptors = [SkipInterceptorHeader.statusCode, 'X-Skip-ErrorNotFoundInterceptor'];
    return this.draftsApi.updatePart(draft, { ignoreInterceptors }).pipe(
      take(1),
      tap(() => this.toasts.success(this.translations.translate('modules.drafts/hints.draft_saved.title'))),
      map(() => true),
    );
  }
}
