import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the card has in common. */
@Component({ selector: 'qor-versatile-membership-card', template: '' })
export abstract class VersatileMembershipCardComponent extends BaseVersatileComponent {
  @Input() memberId?: number | null;
}
