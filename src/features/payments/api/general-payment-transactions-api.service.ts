import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { MemberAccount } from '../records/member-account';
import { MemberAccountTransaction } from '../records/member-account-transaction';
import { PaymentTransaction } from '../records/payment-transaction';

@Injectable()
export class GeneralPaymentTransactionsApiService extends ReadApiService<PaymentTransaction> {
  readonly endpoint = 'payment-transactions';
  readonly model = PaymentTransaction;
  override readonly additionalLazyRelations = {
    source_member_account: MemberAccount,
    source_member_account_transaction: MemberAccountTransaction,
  };
}
