import { Component } from '@angular/core';
import { of } from 'rxjs';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';

@Component({
  selector: 'qor-gallery-gender-filter',
  imports: [BaseAdvancedSelectFilterComponent],
  template: `<qor-base-advanced-select-filter [filterComponent]="this" />`,
})
export class GenderFilterComponent extends AbstractBaseAdvancedSelectFilterComponent {
  static override readonly relatedFilters = [['gender']];

  readonly columnsName = GenderFilterComponent.relatedFilters[0];
  override isMultiple = true;
  readonly options$ = of([
    { value: 'female', label: 'Female' },
    { value: 'male', label: 'Male' },
  ]);
}
