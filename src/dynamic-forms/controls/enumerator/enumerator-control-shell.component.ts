import { Component, Input, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import type { SelectMode } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VERSATILE_ENUMERATOR_FORM_CONTROL_DEFINITIONS } from './versatile-enumerator-form-control-definitions.token';

/** Chooses among the values of one of the gateway's code lists. */
@Component({
  selector: 'qor-dynamic-enumerator-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: EnumeratorControlShellComponent, multi: true }],
})
export class EnumeratorControlShellComponent extends BaseVersatileFormControl {
  readonly versatileComponentLoader = inject(VERSATILE_ENUMERATOR_FORM_CONTROL_DEFINITIONS)[0];

  /** The name of the list. */
  @Input() enumerator?: string | null;
  @Input() disabledOptionIds?: readonly unknown[] | null;
  @Input() mode: SelectMode = 'default';
  @Input() allowClear = false;
}
