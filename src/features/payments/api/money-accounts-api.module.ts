import { NgModule } from '@angular/core';
import { ManagementMoneyAccountsApiService } from './management-money-accounts-api.service';
import { MoneyAccountsApiService } from './money-accounts-api.service';

@NgModule({ providers: [MoneyAccountsApiService, ManagementMoneyAccountsApiService] })
export class MoneyAccountsApiModule {}
