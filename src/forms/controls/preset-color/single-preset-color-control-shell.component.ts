import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VERSATILE_COLOR_SCHEME_FORM_CONTROL_DEFINITIONS } from './versatile-color-scheme-form-control-definitions.token';
import { VersatileSinglePresetColorControlComponent } from './versatile-single-preset-color-control.component';

/** One colour out of a palette, or none. */
@Component({
  selector: 'qor-single-preset-color-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SinglePresetColorControlShellComponent, multi: true }],
})
export class SinglePresetColorControlShellComponent extends VersatileSinglePresetColorControlComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COLOR_SCHEME_FORM_CONTROL_DEFINITIONS)[0];
}
