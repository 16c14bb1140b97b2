import { Injectable } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { dataOf } from '@core/api/base-api.service';
import { CrudApiService } from '@core/api/crud-api.service';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { MemberAccount } from '../records/member-account';
import { MemberAccountTransaction } from '../records/member-account-transaction';
import { GeneralMemberAccountsApiService } from './general-member-accounts-api.service';

/** Member accounts as the club's staff look after them. */
@Injectable()
export class ManagementMemberAccountsApiService extends CrudApiService<MemberAccount> {
  static readonly endpoint = 'management/member-accounts';

  readonly endpoint = ManagementMemberAccountsApiService.endpoint;
  readonly model = MemberAccount;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  protected override readonly relatedEndpoints = [GeneralMemberAccountsApiService.endpoint];

  getMemberAccountStates(
    accountId: number,
    options?: DataGridOptions,
  ): Observable<PagedResponse<MemberAccountTransaction>> {
    return this.buildUrl(`${accountId}/states`).pipe(
      switchMapToEnd((url) => this.get<PagedResponse>(url, { params: options?.parameters })),
      map((answer) => ({
        ...emptyPagedResponse,
        ...answer,
        data: dataOf(answer).map((item) => new MemberAccountTransaction(item)),
      })),
    );
  }
}
