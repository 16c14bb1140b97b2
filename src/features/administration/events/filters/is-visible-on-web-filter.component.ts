import { Component } from '@angular/core';
import { AbstractBaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/abstract-base-advanced-boolean-filter.component';
import { BaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/base-advanced-boolean-filter.component';

/** Asks for events that the club’s website shows, or for the others. */
@Component({
  selector: 'qor-is-visible-on-web-filter',
  imports: [BaseAdvancedBooleanFilterComponent],
  template: `<qor-base-advanced-boolean-filter [filterComponent]="this" />`,
})
export class IsVisibleOnWebFilterComponent extends AbstractBaseAdvancedBooleanFilterComponent {
  static override readonly relatedFilters = [['visible_on_web']];

  readonly columnsName = IsVisibleOnWebFilterComponent.relatedFilters[0];
  override readonly label = 'modules.events.filters/is_visible_on_web.labels.positive.val';
  override readonly falsyLabel = 'modules.events.filters/is_visible_on_web.labels.negative.val';
}
