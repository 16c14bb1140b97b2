import { Injectable } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { coerceRequestOptions } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import type { DateTimeRange } from '@core/values/date-time-range';
import { PlaceEvents } from '../records/place-events';

export interface PlaceEventsQuery {
  range: DateTimeRange;
  placeId: number;
  ignoredEventIds: readonly number[];
}

/** What else takes place where an event is planned. */
@Injectable()
export class PlaceEventsApiService extends BaseApiService {
  readonly endpoint = 'place-events';

  /** Asked behind an open form, so a failure is no more than null. */
  getPlaceEvents(query: PlaceEventsQuery, requestOptions?: RequestOptions): Observable<PlaceEvents | null> {
    const { configuration } = coerceRequestOptions(requestOptions);
    const { httpOptions } = coerceRequestOptions({ ...configuration, ...QUIET_REQUEST });
    const body = {
      range: query.range.inCreateFormat,
      place_id: query.placeId,
      ignore_event_ids: query.ignoredEventIds,
    };
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, body, httpOptions)),
      map((answer) => new PlaceEvents(answer)),
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }
}
