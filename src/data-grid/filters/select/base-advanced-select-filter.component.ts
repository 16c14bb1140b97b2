/*
 * Shows one select control, for a single value or for several, depending on isMultiple. Its
 * two-way binding reads selectedValue through the getter and writes through the setter, which
 * updates the query as well, so the template needs no further call. The async pipe yields null
 * until the options arrive.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import type { AbstractBaseAdvancedSelectFilterComponent } from './abstract-base-advanced-select-filter.component';

/** The control of a select filter. */
@Component({
  selector: 'qor-base-advanced-select-filter',
  imports: [AsyncPipe, FormsModule, SelectControlShellComponent, TranslocoPipe],
  template: `
    @let filter = filterComponent();
    <qor-select-control
      [mode]="filter.isMultiple ? 'multiple' : 'default'"
      [options]="filter.options$ | async"
      [placeholder]="
        (filter.isMultiple
          ? 'shared.forms/labels.select_multiple_options.val'
          : 'shared.forms/labels.select_single_option.val'
        ) | transloco
      "
      [(ngModel)]="filter.selectedValue"
    />
  `,
})
export class BaseAdvancedSelectFilterComponent {
  readonly filterComponent = input.required<AbstractBaseAdvancedSelectFilterComponent>();
}
