import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ReadonlyControlShellComponent } from '@forms/controls/readonly/readonly-control-shell.component';
import { DynamicContentValueComponent } from '@kit/dynamic-content-value/dynamic-content-value.component';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { VersatileImmutableDynamicContentValueControlComponent } from './versatile-immutable-dynamic-content-value-control.component';

@Component({
  selector: 'qor-touch-immutable-dynamic-content-value-control',
  imports: [
    AsyncPipe,
    DynamicContentValueComponent,
    DynamicContentValuesComponent,
    FormsModule,
    ReadonlyControlShellComponent,
  ],
  template: `
    <qor-readonly-control
      [addOnAfter]="addOnAfter"
      [addOnBefore]="addOnBefore"
      [additionalError]="additionalError"
      [additionalIcons]="additionalIcons"
      [disabled]="(isDisabled$ | async) === true"
      [helpText]="helpText"
      [inputSize]="inputSize"
      [label]="label"
      [labelOnTop]="labelOnTop"
      [mobileKeyboardEnterKeyType]="mobileKeyboardEnterKeyType"
      [ngControlForValidationStatus]="ngControl"
      [ngModel]="content"
      [ngModelOptions]="{ standalone: true }"
      [placeholder]="placeholder"
      [toolTip]="toolTip"
      (controlBlur)="handleBlur()"
    />
    <ng-template #content>
      @if (dynamicContentValueItem; as item) {
        <qor-dynamic-content-values><qor-dynamic-content-value [item]="item" /></qor-dynamic-content-values>
      }
    </ng-template>
  `,
})
export class ImmutableDynamicContentValueControlComponent extends VersatileImmutableDynamicContentValueControlComponent {
  /** There is nothing to focus. */
  protected override focusHandler(): void {
    return;
  }
}
