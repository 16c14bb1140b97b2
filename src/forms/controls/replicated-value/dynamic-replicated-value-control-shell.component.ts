import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { BaseVersatileReplicatedValueControl } from './base-versatile-replicated-value-control.component';

/** A value in several versions, each edited with a control that is only known at run time. */
@Component({
  selector: 'qor-dynamic-replicated-value-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: DynamicReplicatedValueControlShellComponent, multi: true }],
})
export class DynamicReplicatedValueControlShellComponent extends BaseVersatileReplicatedValueControl {
  readonly versatileComponentLoader = inject(VERSATILE_FORM_CONTROL_DEFINITIONS)[
    FormControlKind.dynamicReplicatedValue
  ];
}
