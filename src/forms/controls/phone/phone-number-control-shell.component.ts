import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VersatilePhoneNumberControlComponent } from './versatile-phone-number-control.component';

/** A phone number with its international dial code; the value is one text: "(+420)777123456". */
@Component({
  selector: 'qor-phone-number-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: PhoneNumberControlShellComponent, multi: true }],
})
export class PhoneNumberControlShellComponent extends VersatilePhoneNumberControlComponent {
  readonly versatileComponentLoader = inject(VERSATILE_FORM_CONTROL_DEFINITIONS)[FormControlKind.phoneNumber];
}
