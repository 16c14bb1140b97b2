import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the consent control has in common. Its value is the state of the answer. */
@Component({ selector: 'qor-versatile-consent-control', template: '' })
export abstract class VersatileConsentControlComponent extends BaseVersatileFormControl<number> {
  @Input() consentId?: number | null;
}
