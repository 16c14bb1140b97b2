import { Component, Injector, type OnInit, inject } from '@angular/core';
import { ControlContainer, FormGroup, NgControl, type ValidatorFn } from '@angular/forms';
import { BaseInternalVersatileFormControl } from './base-internal-versatile-form-control.component';

/**
 * Base of every form control. A definition extends it with the inputs of its kind; the shell that pages place and the
 * implementation that is shown extend the definition.
 */
@Component({ selector: 'qor-base-versatile-form-control', template: '' })
export abstract class BaseVersatileFormControl<T = unknown>
  extends BaseInternalVersatileFormControl<T>
  implements OnInit
{
  protected readonly injector = inject(Injector);

  /** Not while the control is constructed: its directive is made of it. An implementation finds that of its shell. */
  ngOnInit(): void {
    this.ngControl = this.injector.get(NgControl, null);
  }

  /** For inner fields that follow the rules of the whole control. */
  getNgControlControlValidators(): ValidatorFn | null {
    if (!this.ngControl) return null;
    if (this.ngControl.control) return this.ngControl.control.validator;
    const group = this.injector.get(ControlContainer, null)?.control;
    const name = this.ngControl.name;
    return (group instanceof FormGroup && name !== null && group.get([name])?.validator) || null;
  }
}
