import { Component } from '@angular/core';
import { AbstractBaseAdvancedNumberRangeFilterComponent } from '@data-grid/filters/number-range/abstract-base-advanced-number-range-filter.component';
import { BaseAdvancedNumberRangeFilterComponent } from '@data-grid/filters/number-range/base-advanced-number-range-filter.component';

/** Asks how old members are, in whole years. */
@Component({
  selector: 'qor-age-filter',
  imports: [BaseAdvancedNumberRangeFilterComponent],
  template: `<qor-base-advanced-number-range-filter [filterComponent]="this" />`,
})
export class AgeFilterComponent extends AbstractBaseAdvancedNumberRangeFilterComponent {
  static override readonly relatedFilters = [['age']];

  readonly columnsName = AgeFilterComponent.relatedFilters[0];
  override fromMin = 0;
  override toMin = 0;
}
