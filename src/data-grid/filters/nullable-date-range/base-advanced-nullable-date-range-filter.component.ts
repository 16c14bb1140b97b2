/*
 * Shows a toggle before the usual date range controls, both working on the filter component passed
 * in, which holds the state. A change of the toggle is stored in isNotNull first and then written
 * by updateFilterValue(), which reads that field. Switching it off disables the range controls but
 * leaves them in place.
 */
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { BaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/base-advanced-date-range-filter.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import type { AbstractBaseAdvancedNullableDateRangeFilterComponent } from './abstract-base-advanced-nullable-date-range-filter.component';

/** The controls of a nullable date range filter. */
@Component({
  selector: 'qor-base-advanced-nullable-date-range-filter',
  imports: [BaseAdvancedDateRangeFilterComponent, FormsModule, ToggleSwitchControlShellComponent, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-toggle-switch-control
      [label]="filter.isNotNullLabel | transloco"
      [labelOnTop]="true"
      [negativeValueLabel]="filter.isNullLabel | transloco"
      [ngModel]="filter.isNotNull"
      (ngModelChange)="filter.isNotNull = $event; filter.updateFilterValue()"
    />
    <qor-base-advanced-date-range-filter [filterComponent]="filter" [isDisabled]="!filter.isNotNull" />
  `,
})
export class BaseAdvancedNullableDateRangeFilterComponent {
  /**
   * The filter object itself, so the template both reads and changes its fields.
   */
  readonly filterComponent = input.required<AbstractBaseAdvancedNullableDateRangeFilterComponent>();
}
