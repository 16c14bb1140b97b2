import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementMoneyAccount } from '../records/management-money-account';
import { MoneyAccountFilterProperty } from '../records/money-account-property';
import { MoneyAccountsApiService } from './money-accounts-api.service';

@Injectable()
export class ManagementMoneyAccountsApiService extends CrudApiService<ManagementMoneyAccount> {
  readonly endpoint = 'management/money-accounts';
  readonly model = ManagementMoneyAccount;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  protected override readonly relatedEndpoints = [MoneyAccountsApiService.endpoint];

  getMoneyAccountsWithFailedImports(): Observable<ManagementMoneyAccount[]> {
    const { isTransactionsSyncMalfunctioning } = MoneyAccountFilterProperty;
    return this.getAll(createDataGridOptions(withFilter(isTransactionsSyncMalfunctioning, FilterOperator.EQUAL, true)));
  }
}
