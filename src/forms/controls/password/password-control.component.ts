import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { TextFieldDirective } from '@forms/controls/touch-field/text-field.directive';
import { IonInput } from '@kit/toolkit-fields/ion-input.component';
import { VersatilePasswordControlComponent } from './versatile-password-control.component';

/** The toolkit would empty the field when somebody comes back to it and types on. */
@Component({
  selector: 'qor-touch-password-control',
  imports: [AsyncPipe, FieldAriaDirective, IonFormControlWrapperComponent, IonInput, TextFieldDirective],
  template: `
    <qor-ion-form-control-wrapper [baseFormControl]="this">
      <ion-input
        type="password"
        autocapitalize="off"
        [autocomplete]="$any(autoComplete)"
        [clearOnEdit]="false"
        [disabled]="(isDisabled$ | async) === true"
        [enterkeyhint]="mobileKeyboardEnterKeyType"
        [label]="label ?? undefined"
        [labelPlacement]="label ? 'floating' : 'start'"
        [placeholder]="placeholder ?? undefined"
        [qorFieldAria]="this"
        [qorTextField]="this"
      />
    </qor-ion-form-control-wrapper>
  `,
})
export class PasswordControlComponent extends VersatilePasswordControlComponent {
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
