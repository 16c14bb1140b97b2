import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { coerceRequestOptions } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';

@Injectable()
export class MailingMessagesApiService extends BaseApiService {
  override readonly endpoint = 'mailing-messages';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** Of the acting member. Asked for in the background: a failure must not take the user away from their page. */
  getUnseenMailingMessagesCount(): Observable<number> {
    const { httpOptions } = coerceRequestOptions({
      options: createDataGridOptions(withPagination(0), withFilter('was_seen_by_me', FilterOperator.EQUAL, false)),
      ignoreInterceptors: QUIET_REQUEST_HEADERS,
    });
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.get<PagedResponse>(url, httpOptions)),
      map(({ meta }) => meta.item_count),
    );
  }
}
