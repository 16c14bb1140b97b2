import { Component, Input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the card link has in common. */
@Component({ selector: 'qor-versatile-card-link', template: '' })
export abstract class VersatileCardLinkComponent extends BaseVersatileComponent {
  @Input() text?: string;
  @Input() icon?: IconName;
  @Input() iconColor?: string;
  @Input() iconArrow = true;
}
