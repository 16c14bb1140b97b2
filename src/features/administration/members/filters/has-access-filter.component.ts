import { Component } from '@angular/core';
import { AbstractBaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/abstract-base-advanced-boolean-filter.component';
import { BaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/base-advanced-boolean-filter.component';

/** Asks for whom somebody can sign in. */
@Component({
  selector: 'qor-has-access-filter',
  imports: [BaseAdvancedBooleanFilterComponent],
  template: `<qor-base-advanced-boolean-filter [filterComponent]="this" />`,
})
export class HasAccessFilterComponent extends AbstractBaseAdvancedBooleanFilterComponent {
  static override readonly relatedFilters = [['has_access']];

  readonly columnsName = HasAccessFilterComponent.relatedFilters[0];
  override label = 'modules.members.filters/has_access.labels.positive.desc';
  override falsyLabel = 'modules.members.filters/has_access.labels.negative.desc';
}
