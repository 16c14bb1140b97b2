/*
 * Offers the toggle switch to forms and takes its look from the injected definitions. Labels, the
 * loading state and the handlers that are asked before a change are inputs of the base class. This
 * class adds just the accessor and the loader.
 */
import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VersatileToggleSwitchControlComponent } from './versatile-toggle-switch-control.component';

/** A setting that is on or off. */
@Component({
  selector: 'qor-toggle-switch-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: ':host { display: block; min-height: var(--qor-touch-target); }',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: ToggleSwitchControlShellComponent, multi: true }],
})
export class ToggleSwitchControlShellComponent extends VersatileToggleSwitchControlComponent {
  /**
   * Throws when the control is created if nothing provides the definitions, as the token isn't
   * injected as optional.
   */
  readonly versatileComponentLoader = inject(VERSATILE_FORM_CONTROL_DEFINITIONS)[FormControlKind.toggleSwitch];
}
