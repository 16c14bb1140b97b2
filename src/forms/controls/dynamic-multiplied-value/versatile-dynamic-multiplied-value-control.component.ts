import { Component, Input, type SimpleChanges, type TemplateRef } from '@angular/core';
import type { ValidatorFn } from '@angular/forms';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { innerConfigurationOf } from './remove-control-component-options';

interface Texts {
  label?: string | null;
  helpText?: string | TemplateRef<unknown> | null;
  toolTip?: string | null;
  labelOnTop?: boolean;
}

/** What every look of a list of values has in common. */
@Component({ selector: 'qor-versatile-dynamic-multiplied-value-control', template: '' })
export abstract class VersatileDynamicMultipliedValueControlComponent extends BaseVersatileFormControl<
  readonly unknown[]
> {
  /** So many rows are cleared instead of removed. */
  @Input() minValuesCount = 1;
  /** None and 0 set no limit. */
  @Input() maxValuesCount?: number | null = null;
  @Input() singleControlValidators: readonly ValidatorFn[] = [];
  @Input() dragHandlePosition: 'end' | 'start' = 'end';
  /** Only one row at a time can be changed. */
  @Input() isEditModeAvailable = false;
  @Input() isDraggingAvailable = true;
  /** The control of one row. */
  @Input() multipliedDynamicControlComponentConfiguration?: ControlComponentConfiguration | null;

  override ngOnChanges(changes: SimpleChanges): void {
    if ('multipliedDynamicControlComponentConfiguration' in changes) this.takeTextsOfRow();
    super.ngOnChanges(changes);
  }

  /** The texts of a row stand around the whole list, unless that has its own. */
  private takeTextsOfRow(): void {
    const inputs = this.multipliedDynamicControlComponentConfiguration?.componentStaticInputs ?? {};
    const texts: Texts = innerConfigurationOf(inputs)?.componentStaticInputs ?? inputs;
    this.label ||= texts.label;
    this.helpText ||= texts.helpText;
    this.toolTip ||= texts.toolTip;
    this.labelOnTop = !!texts.labelOnTop;
  }
}
