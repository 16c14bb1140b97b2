import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VersatileConsentControlComponent } from './versatile-consent-control.component';
import { VERSATILE_CONSENT_FORM_CONTROL_DEFINITIONS } from './versatile-consent-form-control-definitions.token';

/** A text of the club to agree with, or not. */
@Component({
  selector: 'qor-consent-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: ConsentControlShellComponent, multi: true }],
})
export class ConsentControlShellComponent extends VersatileConsentControlComponent {
  readonly versatileComponentLoader = inject(VERSATILE_CONSENT_FORM_CONTROL_DEFINITIONS)[0];
}
