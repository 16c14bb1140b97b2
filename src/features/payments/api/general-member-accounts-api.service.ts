import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { MemberAccount } from '../records/member-account';
import type { MemberAccountTopUp } from '../records/member-account-top-up';
import { Payment } from '../records/payment';

/** Member accounts as their members may see them. */
@Injectable()
export class GeneralMemberAccountsApiService extends ReadApiService<MemberAccount> {
  static readonly endpoint = 'member-accounts';

  readonly endpoint = GeneralMemberAccountsApiService.endpoint;
  readonly model = MemberAccount;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** The account grows once the payment that comes back has been paid. */
  topUpMemberAccount(topUp: MemberAccountTopUp): Observable<Payment> {
    return this.buildUrl(`${topUp.member_account_id}/payments`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, topUp.inCreateFormat)),
      map((answer) => new Payment(answer)),
    );
  }
}
