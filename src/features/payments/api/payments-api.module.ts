import { NgModule } from '@angular/core';
import { GeneralPaymentTransactionsApiService } from './general-payment-transactions-api.service';
import { GeneralPaymentsApiService } from './general-payments-api.service';
import { GeneralPaymentsExportsApiService } from './general-payments-exports-api.service';
import { ManagementPaymentTransactionsApiService } from './management-payment-transactions-api.service';
import { ManagementPaymentsApiService } from './management-payments-api.service';
import { ManagementPaymentsExportsApiService } from './management-payments-exports-api.service';
import { MoneyAccountsApiModule } from './money-accounts-api.module';
import { PaymentGroupsApiService } from './payment-groups-api.service';
import { PaymentNotificationsApiService } from './payment-notifications-api.service';
import { PaymentTagsApiService } from './payment-tags-api.service';
import { PaymentsAggregationsApiService } from './payments-aggregations-api.service';
import { TransactionsApiService } from './transactions-api.service';
import { VatDefinitionsApiService } from './vat-definitions-api.service';

@NgModule({
  imports: [MoneyAccountsApiModule],
  providers: [
    GeneralPaymentsApiService,
    GeneralPaymentsExportsApiService,
    GeneralPaymentTransactionsApiService,
    PaymentsAggregationsApiService,
    VatDefinitionsApiService,
    ManagementPaymentsApiService,
    ManagementPaymentsExportsApiService,
    ManagementPaymentTransactionsApiService,
    PaymentGroupsApiService,
    PaymentNotificationsApiService,
    PaymentTagsApiService,
    TransactionsApiService,
  ],
})
export class PaymentsApiModule {}
