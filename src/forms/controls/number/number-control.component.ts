import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { TranslocoPipe } from '@jsverse/transloco';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { TextFieldDirective } from '@forms/controls/touch-field/text-field.directive';
import { IconButtonComponent } from '@kit/icon-button/icon-button.component';
import { VersatileNumberControlComponent } from './versatile-number-control.component';

@Component({
  selector: 'qor-touch-number-control',
  imports: [
    AsyncPipe,
    FieldAriaDirective,
    IconButtonComponent,
    IonFormControlWrapperComponent,
    IonInput,
    TextFieldDirective,
    TranslocoPipe,
  ],
  template: `
    <qor-ion-form-control-wrapper [baseFormControl]="this">
      <div class="field">
        <ion-input
          type="number"
          [disabled]="(isDisabled$ | async) === true"
          [enterkeyhint]="mobileKeyboardEnterKeyType"
          [inputmode]="maxDecimalPlaces ? 'decimal' : 'numeric'"
          [label]="label ?? undefined"
          [labelPlacement]="label ? 'floating' : 'start'"
          [max]="max ?? undefined"
          [min]="min ?? undefined"
          [placeholder]="placeholder ?? undefined"
          [qorFieldAria]="this"
          [qorTextField]="this"
          [qorTextFieldParse]="parse"
          [step]="$any(step)"
          (beforeinput)="keepComma($event)"
        />
        @if (showUiStepper) {
          <div class="stepper" [class.disabled]="isDisabled$ | async">
            <qor-icon-button
              qorAtom="secondary"
              iconName="minus-wide"
              size="15px"
              [attr.aria-label]="'shared.forms/controls.number.actions.decrease.val' | transloco"
              (click)="handleDecrease()"
            />
            <qor-icon-button
              qorAtom="secondary"
              iconName="add"
              size="15px"
              [attr.aria-label]="'shared.forms/controls.number.actions.increase.val' | transloco"
              (click)="handleIncrease()"
            />
          </div>
        }
      </div>
    </qor-ion-form-control-wrapper>
  `,
  styles: `
    .field,
    .stepper {
      display: flex;
      align-items: center;
    }

    .field {
      height: 100%;
    }

    /* A long label gives way to the steps. */
    ion-input {
      flex: 1;
      min-width: 0;
    }

    .stepper {
      margin-inline-end: var(--qor-space-2);

      &.disabled {
        opacity: 0.3;
      }
    }

    qor-icon-button:not(:active) {
      --background: none;
    }
  `,
})
export class NumberControlComponent extends VersatileNumberControlComponent {
  private readonly field = viewChild.required<TextFieldDirective<number>>(TextFieldDirective);

  protected readonly parse = (text: string): number | null => (text === '' ? null : Number(text));

  /** Phones that write numbers with a point drop a comma without a word: 12,5 would become 125. */
  protected keepComma(event: InputEvent): void {
    if (event.data !== ',' || !(1.5).toLocaleString().includes('.')) return;
    event.preventDefault();
    // There is no other way to write at the cursor of such a field.
    document.execCommand('insertText', false, '.');
  }

  protected override focusHandler(): void {
    this.field().focus();
  }

  protected override blurHandler(): void {
    this.field().blur();
  }
}
