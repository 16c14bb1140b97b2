import { Component, signal, viewChild } from '@angular/core';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { filter } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MEMBER_ACCOUNTS_PAGE_IDS } from '@core/pages/member-accounts-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { appReturns } from '@core/platform/app-returns';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { MemberAccountsApiModule } from '../api/member-accounts-api.module';
import { MemberAccountsListComponent } from './member-accounts-list.component';

@Component({
  selector: 'qor-member-accounts-index-page',
  imports: [
    IonContent,
    MemberAccountsApiModule,
    MemberAccountsListComponent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        @if (isEntered()) {
          <qor-member-accounts-list />
        }
      </qor-page-column>
    </ion-content>
  `,
})
export class MemberAccountsIndexPageComponent implements ViewWillEnter, ViewDidLeave {
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly pageId = MEMBER_ACCOUNTS_PAGE_IDS.generalMemberAccountsIndex;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;

  /** Whoever comes back from an account gets a new list: the balance there may be a newer one. */
  protected readonly isEntered = signal(false);

  constructor() {
    appReturns()
      .pipe(
        filter(() => this.isEntered()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.refreshable()?.renew());
  }

  ionViewWillEnter(): void {
    this.isEntered.set(true);
  }

  ionViewDidLeave(): void {
    this.isEntered.set(false);
  }
}
