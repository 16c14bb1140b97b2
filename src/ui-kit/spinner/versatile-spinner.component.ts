import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the spinner has in common. */
@Component({ selector: 'qor-versatile-spinner', template: '' })
export abstract class VersatileSpinnerComponent extends BaseVersatileComponent {
  @Input() variant = 'circle';
  @Input() size = 'normal';
}
