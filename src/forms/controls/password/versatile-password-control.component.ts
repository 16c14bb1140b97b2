import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the password control has in common. */
@Component({ selector: 'qor-versatile-password-control', template: '' })
export abstract class VersatilePasswordControlComponent extends BaseVersatileFormControl<string> {
  /** For looks that can reveal the password. */
  @Input() canShowPassword = true;
  /** For looks that judge the password. */
  @Input() showStrengthIndicator = false;
}
