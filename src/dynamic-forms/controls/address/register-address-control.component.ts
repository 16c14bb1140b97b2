import { Component, Input, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, of } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import type { RegisterAddress } from '@core/records/register-address';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import type { VersatileConfiguration } from '@kit/versatile/relayed-members';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { AddressesApiModule } from './addresses-api.module';
import { AddressesApiService } from './addresses-api.service';

/** Finds an address in the register of a country. Registers are long: nothing is loaded before somebody types. */
@Component({
  selector: 'qor-register-address-control',
  imports: [AddressesApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(RegisterAddressControlComponent)],
})
export class RegisterAddressControlComponent extends BaseFulltextSelectControl<RegisterAddress, RegisterAddress> {
  static readonly versatileConfiguration: VersatileConfiguration = { versatileExcludedInputs: ['countryId'] };

  private readonly addressesApi = inject(AddressesApiService);
  private readonly translations = inject(TranslocoService);

  @Input() countryId?: string | null;
  @Input() override allowClear = true;
  @Input() override noDataMessage?: string | null = this.translations.translate<string>(
    'modules.addresses/labels.search_register_address.val',
  );
  @Input() override noDataAndEmptyFulltextMessage?: string | null = this.translations.translate<string>(
    'modules.addresses/labels.register_address_not_found.val',
  );

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions();
  }

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<RegisterAddress>> {
    const isSearch = !!query.fulltextSearchKeyword || query.filter.hasActiveFilter;
    return this.countryId && isSearch
      ? this.addressesApi.getAllWithMeta(this.countryId, query)
      : of(emptyPagedResponse);
  }

  override mapItemToOption(address: RegisterAddress): SelectControlOption<RegisterAddress> {
    return { value: address, label: address.formattedFullAddress };
  }

  override getValueIdentifier({ id }: RegisterAddress): string {
    return id;
  }
}
