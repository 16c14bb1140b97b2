import { Component } from '@angular/core';
import { AbstractBaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/abstract-base-advanced-boolean-filter.component';
import { BaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/base-advanced-boolean-filter.component';

/** Asks for events of the whole club, or for the others. */
@Component({
  selector: 'qor-is-for-club-filter',
  imports: [BaseAdvancedBooleanFilterComponent],
  template: `<qor-base-advanced-boolean-filter [filterComponent]="this" />`,
})
export class IsForClubFilterComponent extends AbstractBaseAdvancedBooleanFilterComponent {
  static override readonly relatedFilters = [['is_for_club']];

  readonly columnsName = IsForClubFilterComponent.relatedFilters[0];
  override readonly label = 'modules.events.filters/is_for_club.labels.positive.val';
  override readonly falsyLabel = 'modules.events.filters/is_for_club.labels.negative.val';
}
