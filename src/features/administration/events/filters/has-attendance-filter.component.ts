import { Component } from '@angular/core';
import { AbstractBaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/abstract-base-advanced-boolean-filter.component';
import { BaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/base-advanced-boolean-filter.component';

/** Asks for events whose attendance is kept, or for the others. */
@Component({
  selector: 'qor-has-attendance-filter',
  imports: [BaseAdvancedBooleanFilterComponent],
  template: `<qor-base-advanced-boolean-filter [filterComponent]="this" />`,
})
export class HasAttendanceFilterComponent extends AbstractBaseAdvancedBooleanFilterComponent {
  static override readonly relatedFilters = [['has_attendance']];

  readonly columnsName = HasAttendanceFilterComponent.relatedFilters[0];
  override readonly label = 'modules.events.filters/has_attendance.labels.positive.val';
  override readonly falsyLabel = 'modules.events.filters/has_attendance.labels.negative.val';
}
