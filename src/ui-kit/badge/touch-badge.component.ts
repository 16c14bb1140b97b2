import { Component } from '@angular/core';
import { IonBadge } from '@ionic/angular/ion-badge';
import { VersatileBadgeComponent } from './versatile-badge.component';

@Component({
  selector: 'qor-touch-badge',
  imports: [IonBadge],
  template: `<ion-badge><ng-content /></ion-badge>`,
  styles: `
    ion-badge {
      --background: var(--atom-color-fill);
      --color: var(--atom-color-on-fill);
      --padding-top: 0;
      --padding-bottom: 0;
      --padding-start: 0.45em;
      --padding-end: 0.45em;

      display: block;
      min-width: 1.55em;
      border-radius: var(--qor-radius-full);
      font-size: var(--badge-font-size, var(--qor-text-xs));
      font-variant-numeric: tabular-nums;
      font-weight: 650;
      line-height: 1.55;
      text-align: center;
    }
  `,
})
export class TouchBadgeComponent extends VersatileBadgeComponent {}
