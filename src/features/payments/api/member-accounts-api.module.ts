import { NgModule } from '@angular/core';
import { ActiveMemberMemberAccountsService } from './active-member-member-accounts.service';
import { GeneralMemberAccountsApiService } from './general-member-accounts-api.service';
import { ManagementMemberAccountsApiService } from './management-member-accounts-api.service';
import { MemberAccountsAnalyticsApiService } from './member-accounts-analytics-api.service';
import { MemberAccountsAvailableToPayPaymentService } from './member-accounts-available-to-pay-payment.service';
import { MemberAccountsTransactionsApiService } from './member-accounts-transactions-api.service';

@NgModule({
  providers: [
    ActiveMemberMemberAccountsService,
    GeneralMemberAccountsApiService,
    ManagementMemberAccountsApiService,
    MemberAccountsAnalyticsApiService,
    MemberAccountsAvailableToPayPaymentService,
    MemberAccountsTransactionsApiService,
  ],
})
export class MemberAccountsApiModule {}
