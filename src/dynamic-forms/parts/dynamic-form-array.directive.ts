import { Directive, Input } from '@angular/core';
import type { AbstractControl, FormArray } from '@angular/forms';
import { DynamicFormPart } from './dynamic-form-part.directive';

/** The list of a sub-form's items. */
@Directive({
  selector: '[qorDynamicFormArray]',
  providers: [{ provide: DynamicFormPart, useExisting: DynamicFormArrayDirective }],
})
export class DynamicFormArrayDirective extends DynamicFormPart {
  @Input({ required: true, alias: 'qorDynamicFormArray' }) formControl!: FormArray<AbstractControl>;

  override getControl(index: number): AbstractControl | undefined {
    return this.formControl.controls[index];
  }

  override addControl(index: number, control: AbstractControl): void {
    this.formControl.setControl(index, control, { emitEvent: false });
  }
}
