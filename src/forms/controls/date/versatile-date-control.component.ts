import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { DateTest } from './is-date-enabled.pipe';

/** What every look of the date control has in common. */
@Component({ selector: 'qor-versatile-date-control', template: '' })
export abstract class VersatileDateControlComponent extends BaseVersatileFormControl<Date> {
  /** True for dates that may not be chosen. */
  @Input() disabledDate?: DateTest | null;
}
