import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the colour control has in common. */
@Component({ selector: 'qor-versatile-single-preset-color-control', template: '' })
export abstract class VersatileSinglePresetColorControlComponent extends BaseVersatileFormControl<string> {
  @Input() isRemoveVisible = true;
}
