/*
 * Draws the line of text with the toolkit's input inside a wrapper. The template binds settings
 * but no value: the wrapper and both directives are handed the whole control instead. Focus, blur
 * and the search for the native element all go through the text field directive.
 */
import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { TextFieldDirective } from '@forms/controls/touch-field/text-field.directive';
import { IonInput } from '@kit/toolkit-fields/ion-input.component';
import { InputmodeByTypePipe } from './inputmode-by-type.pipe';
import { VersatileTextControlComponent } from './versatile-text-control.component';

/**
 * Only the source of the mask reaches the input, so flags are lost: /^[a-z]+$/i arrives as
 * ^[a-z]+$. The label floats only if there is one.
 */
@Component({
  selector: 'qor-touch-text-control',
  imports: [
    AsyncPipe,
    FieldAriaDirective,
    InputmodeByTypePipe,
    IonFormControlWrapperComponent,
    IonInput,
    TextFieldDirective,
  ],
  template: `
    <qor-ion-form-control-wrapper [baseFormControl]="this">
      <ion-input
        [autocapitalize]="autoCapitalize"
        [autocomplete]="$any(autoComplete)"
        [disabled]="(isDisabled$ | async) === true"
        [enterkeyhint]="mobileKeyboardEnterKeyType"
        [inputmode]="controlType | inputmodeByType"
        [label]="label ?? undefined"
        [labelPlacement]="label ? 'floating' : 'start'"
        [pattern]="inputMask?.source"
        [placeholder]="placeholder ?? undefined"
        [qorFieldAria]="this"
        [qorTextField]="this"
        [readonly]="isReadonly"
        [type]="controlType"
      />
    </qor-ion-form-control-wrapper>
  `,
})
export class TextControlComponent extends VersatileTextControlComponent {
  /**
   * Required, so reading it before the view has been created throws. The methods below may be
   * called only after that.
   */
  private readonly field = viewChild.required<TextFieldDirective<string>>(TextFieldDirective);

  getNativeInputElement(): Promise<HTMLInputElement> {
    return this.field().getNativeInputElement();
  }

  protected override focusHandler(): void {
    this.field().focus();
  }

  protected override blurHandler(): void {
    this.field().blur();
  }
}
