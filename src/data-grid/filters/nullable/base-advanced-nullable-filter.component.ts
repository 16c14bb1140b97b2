/*
 * Shows a toggle bound to the value of the filter component passed in. Each change is stored in
 * that component before updateFilterValue() turns it into a query entry. The pipe binds more
 * weakly than ||, so whichever key is chosen, nullEqualLabel or label, gets translated.
 */
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import type { AbstractBaseAdvancedNullableFilterComponent } from './abstract-base-advanced-nullable-filter.component';

/** The control of a nullable filter. */
@Component({
  selector: 'qor-base-advanced-nullable-filter',
  imports: [FormsModule, ToggleSwitchControlShellComponent, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-toggle-switch-control
      inputSize="small"
      [label]="filter.label | transloco"
      [labelOnTop]="true"
      [negativeValueLabel]="filter.nullEqualLabel || filter.label | transloco"
      [ngModel]="filter.value"
      (ngModelChange)="filter.value = $event; filter.updateFilterValue()"
    />
  `,
})
export class BaseAdvancedNullableFilterComponent {
  readonly filterComponent = input.required<AbstractBaseAdvancedNullableFilterComponent>();
}
