import { Component, type OnInit, inject } from '@angular/core';
import { injectLater } from '@core/lib/inject-later';
import { isIos } from '@core/lib/is-ios';
import { keepPagesBeneathLayers } from '@kit/overlay/back-button';
import { SecondTapService } from '@kit/overlay/second-tap.service';
import { wearColorsOfOpener } from '@kit/overlay/wear-colors-of-opener';
import { OverlayedIonAppComponent } from '@kit/overlayed-app/overlayed-ion-app.component';
import { holdUnsavedPages } from '@kit/page/hold-unsaved-pages';
import { openLinksOutside } from '../links/open-links-outside';
import { AfterStartService } from '../start-up/after-start.service';
import { TarnfoldMemberAppSplashScreenService } from '../start-up/tarnfold-member-app-splash-screen.service';
import { keepFieldInSight } from './keep-field-in-sight';

/** Milliseconds after which the splash element goes even without a page behind it. */
const FIRST_PAGE_LIMIT = 3000;

/** Created once the start-up has ended; until then the splash element of the index page covers the screen. */
@Component({
  selector: 'qorzone-root',
  imports: [OverlayedIonAppComponent],
  template: '<qor-overlayed-ion-app />',
})
export class RootComponent implements OnInit {
  private readonly splashScreen = inject(TarnfoldMemberAppSplashScreenService);
  private readonly afterStart = inject(AfterStartService);
  private readonly backButton = injectLater(() =>
    import('../device/tarnfold-member-app-back-button.service').then((m) => m.TarnfoldMemberAppBackButtonService),
  );

  constructor() {
    keepPagesBeneathLayers();
    this.afterStart.run(async () => (await this.backButton()).initBackButton());
    inject(SecondTapService).watch();
    wearColorsOfOpener();
    openLinksOutside();
    holdUnsavedPages();
    if (isIos()) keepFieldInSight();
  }

  /** The first page is on its way; without it the user would look at an empty screen. */
  ngOnInit(): void {
    const limit = new Promise((resolve) => setTimeout(resolve, FIRST_PAGE_LIMIT));
    void Promise.race([this.afterStart.firstPage, limit]).then(() => this.splashScreen.hide());
  }
}
