import { inject } from '@angular/core';
import { type Observable, of, switchMap } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { type DraftConfirmOptions, DraftConfirmService } from '@core/platform/draft-confirm.service';
import { LoadingService } from '@kit/loading/loading.service';

/** Asks with an alert: throw it away, or save it as a draft. */
export abstract class IonDraftConfirmService<Draft = unknown> extends DraftConfirmService<Draft> {
  private readonly confirmService = inject(ConfirmService);
  private readonly loading = inject(LoadingService);

  saveOrOpenDraftDialog({ message, description }: DraftConfirmOptions, draft: Draft): Observable<boolean> {
    return this.confirmService
      .confirmOrDecline({
        message,
        description,
        declineMessage: 'modules.drafts/actions.discard.val',
        confirmMessage: 'modules.drafts/actions.save.val',
      })
      .pipe(switchMap((isSaving) => (isSaving ? this.loading.withLoading(this.createDraft$(draft)) : of(true))));
  }
}
