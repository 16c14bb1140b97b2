import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { DateTest } from '@forms/controls/date/is-date-enabled.pipe';

/** What every look of the control for a date with its time has in common. */
@Component({ selector: 'qor-versatile-date-time-control', template: '' })
export abstract class VersatileDateTimeControlComponent extends BaseVersatileFormControl<Date> {
  /** True for dates that may not be chosen. */
  @Input() disabledDate?: DateTest | null;
}
