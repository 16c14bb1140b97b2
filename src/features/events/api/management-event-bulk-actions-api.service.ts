import { Injectable } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { SetEventPurposePayload } from '../records/set-event-purpose-payload';

@Injectable()
export class ManagementEventBulkActionsApiService extends BaseApiService {
  readonly endpoint = 'management/bulk/events';

  /** Answers with the ids of the events that were changed; the caller clears the caches that it needs anew. */
  setPurpose(payload: SetEventPurposePayload, filter: DataGridFilter): Observable<{ ids: number[] }> {
    const body = { operation: 'set:purpose', filters: filter.getInJSON(), data: payload.inCreateFormat };
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<{ ids: number[] }>(url, body)),
    );
  }
}
