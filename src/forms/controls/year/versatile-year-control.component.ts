import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { DateTest } from '@forms/controls/date/is-date-enabled.pipe';

/** What every look of the year control has in common. */
@Component({ selector: 'qor-versatile-year-control', template: '' })
export abstract class VersatileYearControlComponent extends BaseVersatileFormControl<number> {
  /** True for dates whose year may not be chosen. */
  @Input() disabledDate?: DateTest | null;
}
