import { Component } from '@angular/core';
import { AbstractBaseAdvancedNullableDateRangeFilterComponent } from '@data-grid/filters/nullable-date-range/abstract-base-advanced-nullable-date-range-filter.component';
import { BaseAdvancedNullableDateRangeFilterComponent } from '@data-grid/filters/nullable-date-range/base-advanced-nullable-date-range-filter.component';

/** Asks when members last confirmed their data. */
@Component({
  selector: 'qor-personal-data-last-check-filter',
  imports: [BaseAdvancedNullableDateRangeFilterComponent],
  template: `<qor-base-advanced-nullable-date-range-filter [filterComponent]="this" />`,
})
export class PersonalDataLastCheckFilterComponent extends AbstractBaseAdvancedNullableDateRangeFilterComponent {
  static override readonly relatedFilters = [['personal_data_last_check_at']];

  readonly columnsName = PersonalDataLastCheckFilterComponent.relatedFilters[0];
  override isDatetime = true;
  readonly isNotNullLabel = 'shared/labels.set.val';
  readonly isNullLabel = 'shared/labels.not_set.val';
}
