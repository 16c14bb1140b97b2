import { Injectable, inject } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { BadServerError } from '@core/errors/bad-server-error';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { sortBy } from '@core/lib/sort-by';
import { SelectOption } from '@core/records/select-option';
import type { EnumeratorName } from '../enumerator-name';

/** Loads the gateway's code lists, each once in a while for the whole app. They only explain what a page shows. */
@Injectable()
export class EnumeratorsApiService extends BaseApiService {
  readonly endpoint = 'enums';

  private readonly storage = inject(StorageProviderService).provideStorage<string, Observable<unknown>>(
    'enumsEndpoint',
    50,
  );

  getSingle(name: EnumeratorName): Observable<SelectOption[]> {
    const known = this.storage.get(name) as Observable<SelectOption[]> | undefined;
    return known ?? this.apiCache.storeSharedAnswer({ storage: this.storage, key: name, observable$: this.load(name) });
  }

  private load(name: EnumeratorName): Observable<SelectOption[]> {
    return this.buildUrl(name).pipe(
      take(1),
      switchMap((url) => this.get<unknown>(url, { headers: ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS) })),
      map((answer) => {
        const items = isPlainRecord(answer) ? answer[name] : null;
        if (!Array.isArray(items)) throw new BadServerError();
        return sortBy(items.map((item) => new SelectOption(item))).asc(({ order }) => order);
      }),
    );
  }
}
