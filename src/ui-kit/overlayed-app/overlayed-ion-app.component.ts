import { type ComponentPortal, PortalModule } from '@angular/cdk/portal';
import { Component, DOCUMENT, ElementRef, ViewEncapsulation, inject, signal } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { carryFocus } from '@kit/page/carry-focus';
import { OverlayedIonAppService } from './overlayed-ion-app.service';

const VISIBLE_CLASS = 'app-overlay-visible';

/** The root of the app's pages, with a layer over it. */
@Component({
  selector: 'qor-overlayed-ion-app',
  imports: [IonApp, IonRouterOutlet, PortalModule],
  template: `
    <ion-app class="hidable-ion-app"><ion-router-outlet /></ion-app>
    <div class="hidable-ion-app-overlay"><ng-template [cdkPortalOutlet]="portal()" /></div>
  `,
  encapsulation: ViewEncapsulation.None,
  styles: `
    .hidable-ion-app-overlay {
      display: none;
    }

    body.app-overlay-visible {
      background: transparent;
      --ion-background-color: transparent;

      .hidable-ion-app {
        visibility: hidden;
      }

      .hidable-ion-app-overlay {
        display: block;
        position: fixed;
        inset: 0;
        z-index: 100000;
      }
    }
  `,
})
export class OverlayedIonAppComponent {
  protected readonly portal = signal<ComponentPortal<unknown> | null>(null);

  constructor() {
    carryFocus(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
    const { body } = inject(DOCUMENT);
    inject(OverlayedIonAppService)
      .appOverlay$.pipe(takeUntilDestroyed())
      .subscribe((overlay) => {
        body.classList.toggle(VISIBLE_CLASS, overlay !== false);
        this.portal.set(typeof overlay === 'boolean' ? null : overlay);
      });
  }
}
