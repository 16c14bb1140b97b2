import { Component, DestroyRef, ElementRef, computed, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonBackButton } from '@ionic/angular/ion-back-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe } from '@jsverse/transloco';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { WayBackService } from '@core/pages/way-back.service';
import { SecondTapService } from '@kit/overlay/second-tap.service';

/**
 * The header of a page in the club: the way back, the title, and what the page puts inside: buttons in an
 * `<ion-buttons slot="end">`, tabs below the title.
 */
@Component({
  selector: 'qor-page-header',
  imports: [IonBackButton, IonButtons, IonHeader, IonTitle, IonToolbar, TranslocoPipe],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          <ion-back-button [attr.aria-label]="'shared/actions.back.val' | transloco" [defaultHref]="parentPath()" />
        </ion-buttons>
        <ion-title>
          <h1>{{ title() }}</h1>
        </ion-title>
        <ng-content select="ion-buttons" />
      </ion-toolbar>
      <ng-content />
    </ion-header>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class PageHeaderComponent {
  private readonly pages = inject(PagesRegisterService);
  private readonly navigation = inject(NavController);
  private readonly wayBack = inject(WayBackService);
  private readonly secondTaps = inject(SecondTapService);

  readonly title = input.required<string | null | undefined>();
  /** The id of the page to which the way leads when there is none back: after a tapped link. */
  readonly parentPageId = input<string>();

  protected readonly parentPath = computed(() => this.pages.getRawPage(this.parentPageId() ?? '')?.absolutePath);

  constructor() {
    // The toolkit knows only the pages of this tab: it must not hear of this tap.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    host.addEventListener('click', (event) => this.takeWayBack(event), { capture: true });
    const { page } = this.wayBack;
    inject(DestroyRef).onDestroy(() => this.wayBack.close(page));
  }

  private takeWayBack(event: Event): void {
    if (!(event.target as Element).closest('ion-back-button')) return;
    this.secondTaps.catch();
    const { back, page } = this.wayBack;
    if (!back) return;
    event.stopPropagation();
    event.preventDefault();
    // Whoever is asked and stays still finds back.
    void this.navigation
      .navigateBack(back, { animated: true })
      .then((hasLeft: boolean) => hasLeft && this.wayBack.close(page));
  }
}
