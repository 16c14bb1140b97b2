import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { MemberAccount } from '../records/member-account';
import { MemberAccountTransaction } from '../records/member-account-transaction';
import { PaymentTransaction } from '../records/payment-transaction';

@Injectable()
export class ManagementPaymentTransactionsApiService extends CrudApiService<PaymentTransaction> {
  readonly endpoint = 'management/payment-transactions';
  readonly model = PaymentTransaction;
  override readonly additionalLazyRelations = {
    source_member_account: MemberAccount,
    target_member_account: MemberAccount,
    source_member_account_transaction: MemberAccountTransaction,
    target_member_account_transaction: MemberAccountTransaction,
  };
}
