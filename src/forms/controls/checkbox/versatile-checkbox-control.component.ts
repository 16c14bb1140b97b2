import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the checkbox has in common. */
@Component({ selector: 'qor-versatile-checkbox-control', template: '' })
export abstract class VersatileCheckboxControlComponent extends BaseVersatileFormControl<boolean> {
  @Input() shape: 'checkbox' | 'radio' = 'checkbox';
  /** Belongs to the control above it. */
  @Input() isAppendedToPrevElement = false;

  /** A tap changes the box without ever giving it the focus, so every change counts as leaving it. */
  protected override shouldTriggerOnTouchCallback(): boolean {
    return true;
  }
}
