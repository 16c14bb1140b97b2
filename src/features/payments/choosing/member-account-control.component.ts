import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { ManagementMemberAccountsApiService } from '../api/management-member-accounts-api.service';
import { MemberAccountsApiModule } from '../api/member-accounts-api.module';
import type { MemberAccount } from '../records/member-account';

/** Chooses a member account as a record with its currency, which forms need. */
@Component({
  selector: 'qor-member-account-control',
  imports: [MemberAccountsApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(MemberAccountControlComponent)],
})
export class MemberAccountControlComponent extends BaseFulltextSelectControl<MemberAccount, MemberAccount> {
  private readonly memberAccounts = inject(ManagementMemberAccountsApiService);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<MemberAccount>> {
    return this.memberAccounts.getAllWithMeta(query);
  }

  override mapItemToOption(account: MemberAccount): SelectControlOption<MemberAccount> {
    return { value: account, label: account.name ?? '' };
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(withSort('name', 'ascend'), withOnlyColumns(['id', 'name', 'currency']));
  }

  override getValueIdentifier({ id }: MemberAccount): number {
    return id;
  }
}
