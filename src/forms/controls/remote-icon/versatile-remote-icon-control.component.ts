import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the icon control has in common. */
@Component({ selector: 'qor-versatile-remote-icon-control', template: '' })
export abstract class VersatileRemoteIconControlComponent extends BaseVersatileFormControl<string> {
  /** Of all icons that the control draws; black without one. */
  @Input() iconColor: string | null = null;
}
