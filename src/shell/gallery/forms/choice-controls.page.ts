import { Component } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { ReadonlyControlShellComponent } from '@forms/controls/readonly/readonly-control-shell.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-choice-controls',
  imports: [
    CheckboxControlShellComponent,
    ControlStatesComponent,
    ReactiveFormsModule,
    ReadonlyControlShellComponent,
    ToggleSwitchControlShellComponent,
  ],
  template: `
    <qor-gallery-control-states heading="Checkbox" [filled]="true" [validators]="validators">
      <ng-template let-control>
        <qor-checkbox-control
          label="The club may publish photos of my child from matches and training"
          helpText="You can change this at any time."
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Round checkbox" [filled]="true" [validators]="validators">
      <ng-template let-control>
        <qor-checkbox-control label="Comes later" shape="radio" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Toggle switch" [filled]="true" [validators]="validators">
      <ng-template let-control>
        <qor-toggle-switch-control
          label="Reminders are on"
          negativeValueLabel="Reminders are off"
          helpText="A day before each event."
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Read-only" filled="Ann Hartley">
      <ng-template let-control>
        <qor-readonly-control label="Payer" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class ChoiceControlsPage {
  protected readonly validators = [Validators.requiredTrue];
}
