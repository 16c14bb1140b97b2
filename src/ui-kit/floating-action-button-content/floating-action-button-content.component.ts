import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { LocationService } from '@core/platform/location.service';
import { IconComponent } from '@kit/icon/icon.component';
import type { FloatingActionButtonItem } from './floating-action-button-item';

/** The one button that floats over a page, within the toolkit's `ion-fab`; the page names it with `aria-label`. */
@Component({
  selector: 'qor-floating-action-button-content',
  imports: [IconComponent, IonFabButton, IonRouterLink, RouterLink],
  template: `
    @let item = button();
    @switch (item?.type) {
      @case ('action') {
        <ion-fab-button color="secondary" [attr.aria-label]="ariaLabel()" (click)="item?.action?.()">
          <qor-icon width="20px" [icon]="item?.icon" />
        </ion-fab-button>
      }
      @case ('externalLink') {
        <ion-fab-button color="secondary" [attr.aria-label]="ariaLabel()" (click)="openExternalLink(item?.link)">
          <qor-icon width="20px" [icon]="item?.icon" />
        </ion-fab-button>
      }
      @case ('pageLink') {
        <ion-fab-button color="secondary" [attr.aria-label]="ariaLabel()" [routerLink]="item?.link">
          <qor-icon width="20px" [icon]="item?.icon" />
        </ion-fab-button>
      }
    }
  `,
  host: { '[attr.aria-label]': 'null' },
  styles: `
    ion-fab-button {
      --box-shadow: 0 2px 6px rgb(0 0 0 / 14%), 0 8px 20px rgb(0 0 0 / 14%);
    }
  `,
})
export class FloatingActionButtonContentComponent {
  readonly button = input<FloatingActionButtonItem | null>();
  readonly ariaLabel = input<string | null>(null, { alias: 'aria-label' });

  private readonly location = inject(LocationService);

  /** The toolkit's own link would also run an address that is a script. */
  protected openExternalLink(link: string | undefined): void {
    if (link) this.location.openLink(link, '_blank');
  }
}
