import { AsyncPipe } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { FormsModule, NG_VALUE_ACCESSOR } from '@angular/forms';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';

export interface KeyValue {
  key: string | number | null;
  value: string | null;
}

/** The text of a record that also has a key. */
@Component({
  selector: 'qor-key-value-text-control',
  imports: [AsyncPipe, FormsModule, TextControlShellComponent],
  template: `
    <qor-text-control
      [additionalIcons]="additionalIcons"
      [addOnAfter]="addOnAfter"
      [addOnBefore]="addOnBefore"
      [disabled]="(isDisabled$ | async) === true"
      [helpText]="helpText"
      [label]="label"
      [labelOnTop]="labelOnTop"
      [ngControlForValidationStatus]="ngControl"
      [ngModel]="(value$ | async)?.value"
      [ngModelOptions]="{ standalone: true }"
      [placeholder]="placeholder"
      [toolTip]="toolTip"
      (controlBlur)="handleBlur()"
      (ngModelChange)="handleTextChange($event)"
    />
  `,
  styles: ':host { display: block; }',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: KeyValueTextControl, multi: true }],
})
export class KeyValueTextControl extends BaseVersatileFormControl<KeyValue> {
  private readonly text = viewChild.required(TextControlShellComponent);

  protected handleTextChange(value: string | null): void {
    this.handleModelChange({ key: this.value$.value?.key || null, value });
  }

  protected override focusHandler(): void {
    this.text().focus();
  }
}
