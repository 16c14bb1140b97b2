import { Component } from '@angular/core';
import { AbstractBaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/abstract-base-advanced-boolean-filter.component';
import { BaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/base-advanced-boolean-filter.component';

/** Asks who needs no birth certificate number. */
@Component({
  selector: 'qor-birth-number-exception-filter',
  imports: [BaseAdvancedBooleanFilterComponent],
  template: `<qor-base-advanced-boolean-filter [filterComponent]="this" />`,
})
export class BirthNumberExceptionFilterComponent extends AbstractBaseAdvancedBooleanFilterComponent {
  static override readonly relatedFilters = [['birth_number_exception']];

  readonly columnsName = BirthNumberExceptionFilterComponent.relatedFilters[0];
  override label = 'modules.members.filters/birth_number_exception.labels.positive.val';
  override falsyLabel = 'modules.members.filters/birth_number_exception.labels.negative.val';
}
