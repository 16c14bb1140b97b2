import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { MoneyAccount } from '../records/money-account';
import { MoneyAccountProperty } from '../records/money-account-property';

/** The accounts of the club as every member may see them: read once for all payments. */
@Injectable()
export class MoneyAccountsApiService extends CodeListApiService<MoneyAccount> {
  static readonly endpoint = 'money-accounts';

  readonly endpoint = MoneyAccountsApiService.endpoint;
  readonly model = MoneyAccount;
  override readonly defaultSorter = DataGridSorter.createFromJSON(['name']);
  override readonly defaultRelations = [MoneyAccountProperty.bank];
}
