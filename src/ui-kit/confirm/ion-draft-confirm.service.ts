import { inject } from '@angular/core';
import { type Observable, of, switchMap } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';

export interface DraftConfirmOptions {
  /** Translation keys. */
  message: string;
  description?: string;
  /** Of the record that was begun. */
  reference_type: number;
}

/** Asks what becomes of a text that was begun. The feature that keeps drafts says how one is stored. */
export abstract class IonDraftConfirmService<Draft> {
  private readonly confirmService = inject(ConfirmService);

  protected abstract createDraft$(draft: Draft): Observable<boolean>;

  /** True lets the form close. */
  saveOrOpenDraftDialog({ message, description }: DraftConfirmOptions, draft: Draft): Observable<boolean> {
    return this.confirmService
      .confirmOrDecline({
        message,
        description,
        declineMessage: 'modules.drafts/actions.discard.val',
        confirmMessage: 'modules.drafts/actions.save.val',
      })
      .pipe(switchMap((isSaving) => (isSaving ? this.createDraft$(draft) : of(true))));
  }
}
