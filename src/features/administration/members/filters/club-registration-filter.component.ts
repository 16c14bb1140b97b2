import { Component } from '@angular/core';
import { AbstractBaseAdvancedNullableDateRangeFilterComponent } from '@data-grid/filters/nullable-date-range/abstract-base-advanced-nullable-date-range-filter.component';
import { BaseAdvancedNullableDateRangeFilterComponent } from '@data-grid/filters/nullable-date-range/base-advanced-nullable-date-range-filter.component';

/** Asks when members joined the club. */
@Component({
  selector: 'qor-club-registration-filter',
  imports: [BaseAdvancedNullableDateRangeFilterComponent],
  template: `<qor-base-advanced-nullable-date-range-filter [filterComponent]="this" />`,
})
export class ClubRegistrationFilterComponent extends AbstractBaseAdvancedNullableDateRangeFilterComponent {
  static override readonly relatedFilters = [['club_registration_at']];

  readonly columnsName = ClubRegistrationFilterComponent.relatedFilters[0];
  override isDatetime = true;
  readonly isNotNullLabel = 'shared/labels.set.val';
  readonly isNullLabel = 'shared/labels.not_set.val';
}
