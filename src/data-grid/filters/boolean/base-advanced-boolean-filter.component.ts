/*
 * Shows the switch of a boolean filter. It keeps no state itself: the value and the labels come
 * from the filter component it is given, and a change is first stored there and then written by
 * `updateFilterValue`, which reads the stored value.
 */
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import type { AbstractBaseAdvancedBooleanFilterComponent } from './abstract-base-advanced-boolean-filter.component';

/** The control of a boolean filter. */
@Component({
  selector: 'qor-base-advanced-boolean-filter',
  imports: [FormsModule, ToggleSwitchControlShellComponent, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-toggle-switch-control
      inputSize="small"
      [label]="filter.label | transloco"
      [labelOnTop]="true"
      [negativeValueLabel]="filter.falsyLabel || filter.label | transloco"
      [ngModel]="filter.value"
      (ngModelChange)="filter.value = $event; filter.updateFilterValue()"
    />
  `,
})
export class BaseAdvancedBooleanFilterComponent {
  readonly filterComponent = input.required<AbstractBaseAdvancedBooleanFilterComponent>();
}
