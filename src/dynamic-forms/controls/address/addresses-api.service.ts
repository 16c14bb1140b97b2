import { Injectable } from '@angular/core';
import { type Observable, map, switchMap } from 'rxjs';
import { BaseApiService, dataOf } from '@core/api/base-api.service';
import { coerceRequestOptions } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { RegisterAddress } from '@core/records/register-address';

/** The national address registers, one a country. */
@Injectable()
export class AddressesApiService extends BaseApiService {
  readonly endpoint = 'addresses';
  override readonly cacheEnabled = true;

  getAllWithMeta(countryId: string, options: DataGridOptions): Observable<PagedResponse<RegisterAddress>> {
    const { httpOptions } = coerceRequestOptions({ ...QUIET_REQUEST, options });
    return this.buildUrl(countryId).pipe(
      switchMap((url) => this.get<Partial<PagedResponse> | null>(url, httpOptions)),
      map((answer) => ({
        data: dataOf(answer).map((address) => new RegisterAddress(address)),
        meta: answer?.meta ?? emptyPagedResponse.meta,
      })),
    );
  }
}
