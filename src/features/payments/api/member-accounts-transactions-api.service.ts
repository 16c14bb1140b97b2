import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { Event } from '@features/events/records/event';
import { MemberAccountTransaction } from '../records/member-account-transaction';

@Injectable()
export class MemberAccountsTransactionsApiService extends ReadApiService<MemberAccountTransaction> {
  readonly endpoint = 'member-account-transactions';
  readonly model = MemberAccountTransaction;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  override readonly additionalLazyRelations = { event: Event };
}
