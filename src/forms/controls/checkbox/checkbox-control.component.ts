/*
 * Shows a boolean form value as a toolkit checkbox with its label and a subtext below it. The
 * component hands itself to the two directives on the box and to the subtext, while its value,
 * shape and spacing input come from the base class. The star for a required field is drawn by CSS,
 * with an empty alternative text so that screen readers pass over it, and it hangs on the class
 * that the isControlRequired$ pipe switches. The disabled state is compared with true, because the
 * async pipe gives null until the first emission, and null has to count as enabled.
 */
import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { CheckedFieldDirective } from '@forms/controls/touch-field/checked-field.directive';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { controlLabelId } from '@forms/validation-display/control-label-id';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { IsControlRequiredPipe } from '@forms/validation-display/is-control-required.pipe';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { IonCheckbox } from '@kit/toolkit-fields/ion-checkbox.component';
import { VersatileCheckboxControlComponent } from './versatile-checkbox-control.component';

/** The whole line answers to a tap. */
@Component({
  selector: 'qor-touch-checkbox-control',
  imports: [
    AsyncPipe,
    CheckedFieldDirective,
    FieldAriaDirective,
    FormControlSubtextComponent,
    IonCheckbox,
    IsControlRequiredPipe,
    ItemTextComponent,
  ],
  template: `
    <ion-checkbox
      justify="start"
      labelPlacement="end"
      [class]="shape"
      [class.required]="validationControl$ | async | isControlRequired$ | async"
      [disabled]="(isDisabled$ | async) === true"
      [qorCheckedField]="this"
      [qorFieldAria]="this"
    >
      <qor-item-text size="small" [id]="labelId">{{ label }}</qor-item-text>
    </ion-checkbox>
    <qor-form-control-subtext [baseFormControl]="this" />
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.appended-to-prev-element) {
      margin-block-end: var(--qor-space-2);
    }

    ion-checkbox {
      --border-radius: 4px;
      --size: 18px;

      display: flex;
      align-items: center;
      min-height: var(--qor-touch-target);

      &.radio {
        --border-radius: 50%;
      }

      &::part(label) {
        white-space: normal;
      }
    }

    /* In line with the label. */
    qor-form-control-subtext {
      padding-inline-start: 34px;
    }

    .required qor-item-text::after {
      color: var(--theme-color-danger-text);
      content: '\\a0*' / '';
    }
  `,
  host: { '[class.appended-to-prev-element]': 'isAppendedToPrevElement' },
})
export class CheckboxControlComponent extends VersatileCheckboxControlComponent {
  /**
   * Computed while the instance is created, before Angular sets the inputs, so it can't depend on
   * a label bound from outside.
   */
  protected readonly labelId = controlLabelId(this);
}
