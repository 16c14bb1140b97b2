/*
 * Shows the two date controls of a range filter. The days live in the filter component it is
 * given: a change stores the new day there first and then calls `updateFilterValue`, which writes
 * both ends anew from the stored fields.
 */
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import type { AbstractBaseAdvancedDateRangeFilterComponent } from './abstract-base-advanced-date-range-filter.component';

/** The two dates of a date range filter. */
@Component({
  selector: 'qor-base-advanced-date-range-filter',
  imports: [DateControlShellComponent, FormsModule, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-date-control
      [disabled]="isDisabled()"
      [label]="'shared/labels.from.val' | transloco"
      [ngModel]="filter.from"
      (ngModelChange)="filter.from = $event; filter.updateFilterValue()"
    />
    <qor-date-control
      [disabled]="isDisabled()"
      [label]="'shared/labels.to.val' | transloco"
      [ngModel]="filter.to"
      (ngModelChange)="filter.to = $event; filter.updateFilterValue()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
})
export class BaseAdvancedDateRangeFilterComponent {
  readonly filterComponent = input.required<AbstractBaseAdvancedDateRangeFilterComponent>();
  /**
   * Blocks input in both controls but leaves the filter's entries as they are.
   */
  readonly isDisabled = input(false);
}
