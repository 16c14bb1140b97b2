/*
 * Shows the select control with one choice and with several, both over the same fixed options. The
 * form control comes from the states component through each template.
 */
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { ControlStatesComponent } from './control-states.component';

/**
 * The multiple example starts with three values but a maximum of two visible ones, so the limit
 * has something to act on.
 */
@Component({
  selector: 'qor-gallery-select-controls',
  imports: [ControlStatesComponent, ReactiveFormsModule, SelectControlShellComponent],
  template: `
    <qor-gallery-control-states heading="One of a few" filled="keeper">
      <ng-template let-control>
        <qor-select-control label="Position" [options]="positions" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Several" [filled]="['keeper', 'defender', 'forward']">
      <ng-template let-control>
        <qor-select-control
          label="Positions"
          mode="multiple"
          placeholder="Anywhere"
          [allowClear]="true"
          [maxVisibleMultipleOptionsCount]="2"
          [options]="positions"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class SelectControlsPage {
  /**
   * Form values refer to value, not label: filled with keeper, the select shows Goalkeeper. The
   * long label and the disabled coach are there to show how the control copes with both.
   */
  protected readonly positions = [
    { value: 'keeper', label: 'Goalkeeper' },
    { value: 'defender', label: 'Defender' },
    { value: 'midfielder', label: 'Midfielder, on Saturdays also wherever somebody is missing' },
    { value: 'forward', label: 'Forward' },
    { value: 'coach', label: 'Coach', isDisabled: true },
  ];
}
