/*
 * Shows two number controls, for the lower and the upper bound, over one filter component that
 * holds the state. Each control has limits of its own, while the step is shared. A changed bound
 * is stored first, and only then does updateFilterValue() write both bounds, because it reads them
 * from the fields.
 */
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import type { AbstractBaseAdvancedNumberRangeFilterComponent } from './abstract-base-advanced-number-range-filter.component';

/** The two numbers of a number range filter. */
@Component({
  selector: 'qor-base-advanced-number-range-filter',
  imports: [FormsModule, NumberControlShellComponent, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-number-control
      [label]="'shared/labels.from.val' | transloco"
      [max]="finite(filter.fromMax)"
      [min]="finite(filter.fromMin)"
      [ngModel]="filter.from"
      [step]="filter.step"
      (ngModelChange)="filter.from = $event; filter.updateFilterValue()"
    />
    <qor-number-control
      [label]="'shared/labels.to.val' | transloco"
      [max]="finite(filter.toMax)"
      [min]="finite(filter.toMin)"
      [ngModel]="filter.to"
      [step]="filter.step"
      (ngModelChange)="filter.to = $event; filter.updateFilterValue()"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(8rem, 1fr));
      gap: var(--qor-space-2);
    }
  `,
})
export class BaseAdvancedNumberRangeFilterComponent {
  /**
   * Its limits pass through finite(): the default -Infinity becomes null, while a limit of 0 stays
   * 0.
   */
  readonly filterComponent = input.required<AbstractBaseAdvancedNumberRangeFilterComponent>();

  /** A control knows an open end by its missing limit. */
  protected readonly finite = (limit: number): number | null => (Number.isFinite(limit) ? limit : null);
}
