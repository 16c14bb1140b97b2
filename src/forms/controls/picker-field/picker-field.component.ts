import { Component, input, output } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { controlWithChanges } from '@forms/validation-display/control-with-changes';
import { pickerId } from './picker-id';

/** Looks like an input and opens a picker instead of the keyboard. A long value takes as many lines as it needs. */
@Component({
  selector: 'qor-picker-field',
  imports: [FieldAriaDirective, IonFormControlWrapperComponent],
  template: `
    @let described = controlWithChanges();
    <qor-ion-form-control-wrapper [baseFormControl]="control()" [iconName]="iconName()" (click)="open()">
      <button
        type="button"
        role="combobox"
        aria-expanded="false"
        aria-haspopup="dialog"
        [attr.aria-controls]="pickerId(control())"
        [attr.aria-labelledby]="described?.label ? control()._id + '-label' : null"
        [disabled]="isDisabled()"
        [id]="control()._id"
        [qorFieldAria]="control()"
      >
        @if (described?.label; as label) {
          <span class="label-text-wrapper" [class.small]="text() || placeholder()" [id]="control()._id + '-label'">
            <span class="label-text">{{ label }}</span>
          </span>
        }
        @if (text(); as text) {
          <span class="value">{{ text }}</span>
        } @else if (placeholder()) {
          <span class="placeholder">{{ placeholder() }}</span>
        }
      </button>
    </qor-ion-form-control-wrapper>
  `,
  styles: `
    :host {
      display: block;
    }

    qor-ion-form-control-wrapper {
      cursor: pointer;
    }

    button {
      display: grid;
      align-content: center;
      gap: 0.25rem;
      width: 100%;
      min-height: max(56px, 3.5rem);
      padding: 0.5rem var(--qor-space-4);
      border: 0;
      border-radius: var(--qor-radius-m);
      background: none;
      color: inherit;
      font: inherit;
      font-size: 1rem;
      line-height: 1.2;
      text-align: start;
      overflow-wrap: anywhere;
      cursor: inherit;

      &:disabled {
        cursor: default;
        opacity: 0.65;
      }
    }

    .small {
      font-size: 0.75rem;
    }

    .label-text-wrapper,
    .placeholder {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class PickerFieldComponent {
  readonly control = input.required<DescribedFormControl>();
  /** The chosen value as the user reads it. */
  readonly text = input<string | null>();
  readonly placeholder = input<string | null>();
  readonly iconName = input<IconName | null>();
  readonly isDisabled = input(false);

  readonly opened = output();

  protected readonly pickerId = pickerId;
  protected readonly controlWithChanges = controlWithChanges(this.control);

  protected open(): void {
    if (!this.isDisabled()) this.opened.emit();
  }
}
