import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { WayBackService } from '@core/pages/way-back.service';
import { ErrorPageComponent } from './error-page.component';
import { wayOn } from './page-button';

/** A record is gone, or its link was never right. The way on leads back to where that was tapped, such as the inbox. */
@Component({
  selector: 'qor-not-found-in-club-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="wrong-path-dualtone"
      [title]="'shared.errors/labels.page_not_found.title' | transloco"
      [subTitle]="'shared.errors/labels.page_not_found.desc' | transloco"
      [button]="button()"
      [hasHeader]="true"
    />
  `,
})
export class NotFoundInClubPageComponent {
  private readonly wayBack = inject(WayBackService);
  private readonly navigation = inject(NavController);
  private readonly failures = inject(FailureNavigationService);

  protected readonly button = wayOn(IN_CLUB_DASHBOARD_PAGES.dashboard.id, {
    title$: inject(TranslocoService).selectTranslate('shared/actions.ok.val'),
    action: ({ absolutePath }) =>
      void this.navigation.navigateBack(this.wayBack.take() ?? absolutePath, { animated: true }),
  });

  /** The list that has led here would go on offering what is gone. */
  ionViewDidLeave(): void {
    this.failures.missed$.next();
  }
}
