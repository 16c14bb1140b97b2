import { inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, switchMap, take, tap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ToastService } from '@core/platform/toast.service';
import type { BulkOperationRequest } from './bulk-operation-request';

export interface BulkActionAnswer {
  /** The records that were really changed. */
  ids?: readonly number[] | null;
}

/** Base of the services that change many records with one request, and say how many were changed. */
export abstract class BulkActionsApiService extends BaseApiService {
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  executeAction(request: BulkOperationRequest): Observable<BulkActionAnswer | null> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<BulkActionAnswer | null>(url, request.inCreateFormat)),
      tap((answer) => {
        const ids = changedIds(answer);
        this.tell(ids.length);
        if (ids.length) this.modifiedCallback(ids);
      }),
    );
  }

  /** Told of the changed records when there are any. */
  protected modifiedCallback(_ids: readonly number[]): void {
    return;
  }

  private tell(itemsCount: number): void {
    const message = this.translations.translate<string>('shared/labels.bulk_records_count_updated.val', { itemsCount });
    if (itemsCount) this.toasts.success(this.translations.translate('shared/labels.success.val'), message);
    else this.toasts.warning(this.translations.translate('shared/labels.warning.val'), message);
  }
}

export function changedIds(answer: BulkActionAnswer | null): readonly number[] {
  return Array.isArray(answer?.ids) ? answer.ids : [];
}
