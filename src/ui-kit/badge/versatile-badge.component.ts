import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the badge has in common. */
@Component({ selector: 'qor-versatile-badge-component', template: '' })
export abstract class VersatileBadgeComponent extends BaseVersatileComponent {
  @Input() size = 'small';
}
