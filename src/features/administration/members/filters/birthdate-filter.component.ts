import { Component } from '@angular/core';
import { AbstractBaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/abstract-base-advanced-date-range-filter.component';
import { BaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/base-advanced-date-range-filter.component';

/** Asks when members were born. */
@Component({
  selector: 'qor-birthdate-filter',
  imports: [BaseAdvancedDateRangeFilterComponent],
  template: `<qor-base-advanced-date-range-filter [filterComponent]="this" />`,
})
export class BirthdateFilterComponent extends AbstractBaseAdvancedDateRangeFilterComponent {
  static override readonly relatedFilters = [['birthdate']];

  readonly columnsName = BirthdateFilterComponent.relatedFilters[0];
}
