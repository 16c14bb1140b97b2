/*
 * Offers the select to forms under one selector and leaves its look to whatever the injected
 * definitions hold for this kind. The class itself adds only the loader and the registration as
 * value accessor. Inputs and the handling of a choice come from the base class, which the touch
 * look extends as well.
 */
import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VersatileSelectControlComponent } from './versatile-select-control.component';

/** One or several of a few options that the page knows. */
@Component({
  selector: 'qor-select-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SelectControlShellComponent, multi: true }],
})
export class SelectControlShellComponent extends VersatileSelectControlComponent {
  /**
   * Has to stay a field initializer or move to the constructor, because inject works only while
   * the component is being created.
   */
  readonly versatileComponentLoader = inject(VERSATILE_FORM_CONTROL_DEFINITIONS)[FormControlKind.select];
}
