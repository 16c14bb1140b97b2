import { Component } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { PasswordControlShellComponent } from '@forms/controls/password/password-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { FormValidators } from '@forms/validation/form-validators';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-text-controls',
  imports: [
    ControlStatesComponent,
    NumberControlShellComponent,
    PasswordControlShellComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
  ],
  template: `
    <qor-gallery-control-states heading="Text" filled="ann@example.org" wrong="ann" [validators]="emailValidators">
      <ng-template let-control>
        <qor-text-control
          label="E-mail"
          controlType="email"
          autoComplete="email"
          autoCapitalize="off"
          placeholder="ann@example.org"
          helpText="The coach writes to this address."
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Password" filled="riverside">
      <ng-template let-control>
        <qor-password-control label="Password" autoComplete="current-password" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Number" [filled]="12" [wrong]="31" [validators]="numberValidators">
      <ng-template let-control>
        <qor-number-control label="Fee" addOnAfter="€" [showUiStepper]="true" [max]="24" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class TextControlsPage {
  protected readonly emailValidators = [Validators.required, FormValidators.email];
  protected readonly numberValidators = [Validators.required, Validators.max(24)];
}
