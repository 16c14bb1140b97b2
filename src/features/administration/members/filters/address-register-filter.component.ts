import { Component } from '@angular/core';
import { AbstractBaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/abstract-base-advanced-nullable-filter.component';
import { BaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/base-advanced-nullable-filter.component';

/** Asks whose address stands in the register of addresses. */
@Component({
  selector: 'qor-address-register-filter',
  imports: [BaseAdvancedNullableFilterComponent],
  template: `<qor-base-advanced-nullable-filter [filterComponent]="this" />`,
})
export class AddressRegisterFilterComponent extends AbstractBaseAdvancedNullableFilterComponent {
  static override readonly relatedFilters = [['address_register_id']];

  readonly columnsName = AddressRegisterFilterComponent.relatedFilters[0];
  override label = 'modules.members.filters/verified_address.labels.positive.val';
  override nullEqualLabel = 'modules.members.filters/verified_address.labels.negative.val';
}
