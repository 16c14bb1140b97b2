import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, type OperatorFunction, catchError, throwError } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { ToastService } from '@core/platform/toast.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { DataViewsApiService } from '@data-grid/views/api/data-views-api.service';
import type { DataView } from '@data-grid/views/records/data-view';

/** The failure is ours: a missing view is no reason to leave the grid. */
const SKIP_NOT_FOUND_PAGE = { ignoreInterceptors: ['X-Skip-ErrorNotFoundInterceptor'] };

/**
 * Saved views on the gateway. Somebody may have deleted one elsewhere: the user is told, and the change gives null in place
 * of the view.
 */
@Injectable()
export class SavedViewsService {
  private readonly api = inject(DataViewsApiService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  /** Quietly: without its saved views a grid is still a grid. */
  getAll(type: string, request: RequestConfiguration = QUIET_REQUEST): Observable<DataView[]> {
    const options = createDataGridOptions(withFilter('type', FilterOperator.EQUAL, type), withoutPagination);
    return this.api.getAll({ ...request, options });
  }

  create(view: DataView): Observable<DataView> {
    return this.api.create(view);
  }

  replace(view: DataView): Observable<DataView | null> {
    return this.api.update(view, SKIP_NOT_FOUND_PAGE).pipe(this.whenGone());
  }

  rename(view: DataView): Observable<DataView | null> {
    return this.api.updatePart(view, SKIP_NOT_FOUND_PAGE).pipe(this.whenGone());
  }

  delete(view: DataView): Observable<unknown> {
    return this.api.delete(view, SKIP_NOT_FOUND_PAGE).pipe(this.whenGone());
  }

  /** The list that is read next shows what is left. */
  private whenGone<T>(): OperatorFunction<T, T | null> {
    return catchError((error: unknown) => {
      if (!(error instanceof HttpErrorResponse) || error.status !== 404) return throwError(() => error);
      this.api.clearCache();
      this.toasts.warning(this.translations.translate('modules.data_views/hints.view_deleted.val'));
      return [null];
    });
  }
}
