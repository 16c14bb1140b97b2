import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the phone number control has in common. */
@Component({ selector: 'qor-versatile-phone-number-control', template: '' })
export abstract class VersatilePhoneNumberControlComponent extends BaseVersatileFormControl {
  /** The digits of the only dial code that is allowed. */
  @Input() dialCodeRestriction?: number | string | null;
  /** The digits of the dial code to begin with. */
  @Input() defaultDialCode?: number | string | null;
}
