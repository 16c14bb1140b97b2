import { Component } from '@angular/core';
import { BaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/base-advanced-nullable-filter.component';
import { BaseAmountFilterComponent } from './base-amount-filter.component';

/** Asks whether attendants are rewarded. */
@Component({
  selector: 'qor-has-bonus-filter',
  imports: [BaseAdvancedNullableFilterComponent],
  template: `<qor-base-advanced-nullable-filter [filterComponent]="this" />`,
})
export class HasBonusFilterComponent extends BaseAmountFilterComponent {
  static override readonly relatedFilters = [['bonus_type']];

  readonly columnsName = HasBonusFilterComponent.relatedFilters[0];
  override readonly label = 'modules.events.filters/has_bonus.labels.positive.val';
  override readonly nullEqualLabel = 'modules.events.filters/has_bonus.labels.negative.val';
}
