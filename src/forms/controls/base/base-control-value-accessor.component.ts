import { ChangeDetectorRef, Component, inject } from '@angular/core';
import { NgControl } from '@angular/forms';
import { Subject } from 'rxjs';
import { BaseInternalVersatileFormControl } from './base-internal-versatile-form-control.component';

/** Base of controls that have only one look and draw themselves. */
@Component({ selector: 'qor-base-control-value-accessor', template: '' })
export abstract class BaseControlValueAccessorComponent<T = unknown> extends BaseInternalVersatileFormControl<T> {
  protected readonly changeDetector = inject(ChangeDetectorRef);
  protected readonly destroy$ = new Subject<void>();

  constructor() {
    super();
    this.ngControl = inject(NgControl, { self: true, optional: true });
    if (this.ngControl) this.ngControl.valueAccessor = this;
  }

  override writeValue(value: T | null | undefined): void {
    super.writeValue(value);
    this.changeDetector.detectChanges();
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    this.changeDetector.detectChanges();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.changeDetector.detach();
    this.destroy$.next();
    this.destroy$.complete();
  }
}
