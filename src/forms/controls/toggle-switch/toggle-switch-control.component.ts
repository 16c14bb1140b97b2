/*
 * Draws the switch with its label and the subtext below. A change can take two ways: the switch
 * itself reports through CheckedFieldDirective straight to handleModelChange, while a tap on the
 * label goes to handleToggleSwitchClick, which may ask a handler first. Either way the directive
 * writes the control's value back to the element.
 */
import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { CheckedFieldDirective } from '@forms/controls/touch-field/checked-field.directive';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { controlLabelId } from '@forms/validation-display/control-label-id';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { IsControlRequiredPipe } from '@forms/validation-display/is-control-required.pipe';
import { IonToggle } from '@kit/toolkit-fields/ion-toggle.component';
import { VersatileToggleSwitchControlComponent } from './versatile-toggle-switch-control.component';

/**
 * While the switch is off, an empty negativeValueLabel falls back to the label just as a missing
 * one does. Loading disables the switch like a disabled control.
 */
@Component({
  selector: 'qor-touch-toggle-switch-control',
  imports: [
    AsyncPipe,
    CheckedFieldDirective,
    FieldAriaDirective,
    FormControlSubtextComponent,
    IonToggle,
    IsControlRequiredPipe,
  ],
  template: `
    <ion-toggle
      justify="space-between"
      [class.required]="validationControl$ | async | isControlRequired$ | async"
      [disabled]="isLoading || (isDisabled$ | async) === true"
      [qorCheckedField]="this"
      [qorFieldAria]="this"
    >
      <span class="label" role="presentation" [id]="labelId" (click)="handleLabelClick($event)">{{
        (value$ | async) ? label : negativeValueLabel || label
      }}</span>
    </ion-toggle>
    <qor-form-control-subtext [baseFormControl]="this" />
  `,
  styles: `
    :host {
      display: block;
    }

    ion-toggle {
      display: flex;
      align-items: center;
      min-height: var(--qor-touch-target);

      /* The toolkit mixes it from the colour of the headers. */
      &.md {
        --track-background-checked: color-mix(in srgb, var(--theme-color-secondary-text) 45%, transparent);
      }

      &::part(label) {
        flex: 1;
        white-space: normal;
      }
    }

    .label {
      display: block;
      padding-block: var(--qor-space-2);
      font-size: var(--qor-text-m);
    }

    .required .label::after {
      color: var(--theme-color-danger-text);
      content: '\\a0*' / '';
    }
  `,
})
export class ToggleSwitchControlComponent extends VersatileToggleSwitchControlComponent {
  /**
   * CheckedFieldDirective names the same id in aria-labelledby, so both have to get it from
   * controlLabelId.
   */
  protected readonly labelId = controlLabelId(this);

  /** The toolkit would switch at once. */
  protected handleLabelClick(event: Event): void {
    event.preventDefault();
    // Keeps the click from the ion-toggle around the label. If that switched by itself, its
    // ionChange would hand over the new value before a handler has answered.
    event.stopPropagation();
    this.handleToggleSwitchClick();
  }
}
