/*
 * Builds one reactive form over text, password, number, list, switch and checkbox controls and
 * emits its value once it passes validation. Values flow from the controls into the form group,
 * and submitForm checks the group before passing them on through the base class. Whether a value
 * is taken over on each change or on leaving the field is decided once, when the component is
 * created: an address query containing update=blur gives blur, anything else gives change.
 */
import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { DynamicMultipliedValueControlShellComponent } from '@forms/controls/dynamic-multiplied-value/dynamic-multiplied-value-control-shell.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { PasswordControlShellComponent } from '@forms/controls/password/password-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormValidators } from '@forms/validation/form-validators';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';

/** All basic controls, as a page or a dialog would use them. */
@Component({
  selector: 'qor-gallery-example-form',
  imports: [
    CheckboxControlShellComponent,
    DynamicMultipliedValueControlShellComponent,
    FormsUiModule,
    NumberControlShellComponent,
    PasswordControlShellComponent,
    TextControlShellComponent,
    ToggleSwitchControlShellComponent,
  ],
  template: `
    <form [formGroup]="form">
      <qor-text-control label="Name" autoComplete="name" autoCapitalize="words" formControlName="name" />
      <qor-text-control
        label="E-mail"
        controlType="email"
        autoComplete="email"
        autoCapitalize="off"
        formControlName="email"
      />
      <qor-password-control label="Password" autoComplete="new-password" formControlName="password" />
      <qor-number-control label="Fee" addOnAfter="€" [maxDecimalPlaces]="2" formControlName="fee" />
      <qor-dynamic-multiplied-value-control
        [multipliedDynamicControlComponentConfiguration]="day"
        formControlName="days"
      />
      <qor-toggle-switch-control label="Send reminders" formControlName="reminders" />
      <qor-checkbox-control label="I agree with the rules of the club" formControlName="consent" />
      <qor-form-errors />
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--qor-space-4);
    }
  `,
})
export class ExampleFormComponent extends BaseFormComponent {
  /** Forms that the gateway describes take a value over only when its field is left. */
  readonly form = this.formBuilder.group(
    {
      name: ['', Validators.required],
      email: ['', FormValidators.email],
      password: [''],
      fee: [null as number | null],
      days: [[] as string[]],
      reminders: [false],
      consent: [false, Validators.requiredTrue],
    },
    { updateOn: location.search.includes('update=blur') ? 'blur' : 'change' },
  );

  /**
   * Tells the multiplied control which component to render and which inputs to give it. As a field
   * it stays the same object over change detections, where a literal returned from a getter would
   * be a new one each time.
   */
  protected readonly day = { component: TextControlShellComponent, componentStaticInputs: { label: 'Days' } };

  /**
   * The template has neither a submit button nor an ngSubmit handler, so the host of the form,
   * such as a dialog, has to call this.
   */
  submitForm(): void {
    // Validation comes first, before the result is read below.
    this.validateForm();
    // An empty name or an unticked consent keeps the form invalid, and then nothing is emitted.
    // The raw value also holds disabled controls, which the plain value would leave out; a fee
    // nobody filled in goes out as null.
    if (this.form.valid) this.emitValue(this.form.getRawValue());
  }
}
