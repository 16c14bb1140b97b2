import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import type { PagedResponse } from '@core/query/paged-response';
import { EventCancellationType } from '../records/event-cancellation-type';

export interface OrderedEntry {
  id: number;
  order: number;
}

/** The reasons for which the club cancels events. */
@Injectable()
export class EventCancellationTypesApiService extends CrudApiService<EventCancellationType> {
  readonly endpoint = 'event-cancellation-types';
  readonly model = EventCancellationType;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  changePositions(
    entries: readonly OrderedEntry[],
    requestOptions?: RequestOptions,
  ): Observable<EventCancellationType[]> {
    const event_cancellation_types = entries.map(({ id, order }) => ({ id, position: order }));
    return this.change(undefined, requestOptions, (url, http) =>
      this.httpClient.patch<PagedResponse>(url, { event_cancellation_types }, http),
    ).pipe(this.toArrayOf(EventCancellationType));
  }
}
