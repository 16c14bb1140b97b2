import { Injectable } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, of, switchMap, take } from 'rxjs';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import { BaseApiService } from './base-api.service';
import { ignoreInterceptorsHeaders } from './request-options';
import type { UserViewRecordReferenceType } from './user-view-record-reference-type';
import type { UserViewRecordSource } from './user-view-record-source';

/** Tells the gateway what the user has seen. */
@Injectable()
export class UserViewRecordsApiService extends BaseApiService {
  readonly endpoint = 'user-view-records';

  /** Happens in the background: the user never hears of a failure, and the caller gets null. */
  create(type: UserViewRecordReferenceType, filter: DataGridFilter, source: UserViewRecordSource): Observable<unknown> {
    const body = { type, filters: filter.getInJSON(), source };
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, body, { headers })),
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }
}
