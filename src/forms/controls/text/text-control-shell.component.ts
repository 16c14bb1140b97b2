/*
 * Offers the line of text to forms and takes its look from the injected definitions. Angular's
 * forms talk to this very instance, since the accessor is registered with useExisting, and
 * BLANKS_VALIDATOR is provided beside it. Settings such as type and mask are inputs of the base
 * class, shared with the touch look.
 */
import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { renderedInputElement } from '@forms/controls/base/rendered-input-element';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { BLANKS_VALIDATOR } from '@forms/validation/blanks-validator';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VersatileTextControlComponent } from './versatile-text-control.component';

/** A line of text: names, addresses, codes, search words. */
@Component({
  selector: 'qor-text-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: TextControlShellComponent, multi: true }, BLANKS_VALIDATOR],
})
export class TextControlShellComponent extends VersatileTextControlComponent {
  /**
   * The key decides which definition is used, and it has to be the one for text.
   */
  readonly versatileComponentLoader = inject(VERSATILE_FORM_CONTROL_DEFINITIONS)[FormControlKind.text];

  /** For forms that read what the phone has filled in. */
  getNativeInputElement(): Promise<HTMLInputElement | undefined> {
    // This class holds no input element of its own, so it is looked up through the renderer.
    // Callers have to be ready for undefined.
    return renderedInputElement(this.versatileComponentRendererDirective$);
  }
}
