import { Component } from '@angular/core';
import { AbstractBaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/abstract-base-advanced-nullable-filter.component';
import { BaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/base-advanced-nullable-filter.component';

/** Asks whether the birth certificate number is known. */
@Component({
  selector: 'qor-has-birthnumber-filter',
  imports: [BaseAdvancedNullableFilterComponent],
  template: `<qor-base-advanced-nullable-filter [filterComponent]="this" />`,
})
export class HasBirthnumberFilterComponent extends AbstractBaseAdvancedNullableFilterComponent {
  static override readonly relatedFilters = [['birthnumber']];

  readonly columnsName = HasBirthnumberFilterComponent.relatedFilters[0];
  override label = 'shared/labels.set.val';
  override nullEqualLabel = 'shared/labels.not_set.val';
}
