import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/**
 * What every look of the number control has in common. The limits hold for the steps; a typed number may lie outside.
 * A text that is no number has the value NaN, with which no form is valid.
 */
@Component({ selector: 'qor-versatile-number-control', template: '' })
export abstract class VersatileNumberControlComponent extends BaseVersatileFormControl<number> {
  @Input() min?: number | null = 1;
  @Input() max?: number | null;
  @Input() step = 1;
  @Input() showUiStepper = false;
  /** With any but 0 the keyboard offers a decimal sign. */
  @Input() maxDecimalPlaces = 0;

  handleIncrease(): void {
    const value = (this.number ?? this.stepsFromMinimum(-1)) + this.step;
    if (!(isNumber(this.max) && value > this.max)) this.stepTo(value);
  }

  handleDecrease(): void {
    const value = (this.number ?? this.stepsFromMinimum(1)) - this.step;
    if (!(isNumber(this.min) && value < this.min)) this.stepTo(value);
  }

  private get number(): number | null {
    return isNumber(this.value$.value) ? this.value$.value : null;
  }

  /** An empty field begins so that its first step, in either direction, leads to the minimum. */
  private stepsFromMinimum(count: 1 | -1): number {
    return isNumber(this.min) ? this.min + count * this.step : 0;
  }

  /** The field doesn't have the focus meanwhile, so every step counts as leaving it. */
  private stepTo(value: number): void {
    if (this.isDisabled$.value) return;
    this.handleModelChange(value);
    this.handleBlur();
  }
}

const isNumber = (value: unknown): value is number => Number.isFinite(value);
