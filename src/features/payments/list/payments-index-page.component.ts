import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewDidLeave, ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { filter } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { appReturns } from '@core/platform/app-returns';
import type { FragmentTabItem } from '@kit/fragment-tabs/fragment-tab-item';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { PaymentsApiModule } from '../api/payments-api.module';
import { PaymentsListComponent } from './payments-list.component';

/** The tabs, as they stand in the address. */
export enum PaymentsIndexTab {
  newPayments = 'newPayments',
  paymentsHistory = 'paymentsHistory',
}

/** What the acting member has to pay, and what they have paid. */
@Component({
  selector: 'qor-payments-index-page',
  imports: [
    FragmentTabsComponent,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    PaymentsApiModule,
    PaymentsListComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco">
      <qor-fragment-tabs [tabs]="tabs" />
    </qor-page-header>
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        @if (isEntered()) {
          <qor-payments-list [paymentsListType]="listType()" />
        }
      </qor-page-column>
    </ion-content>
  `,
})
export class PaymentsIndexPageComponent implements ViewWillEnter, ViewDidLeave {
  private readonly translations = inject(TranslocoService);
  private readonly fragment = toSignal(inject(ActivatedRoute).fragment);
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly pageId = PAYMENTS_PAGE_IDS.generalPaymentsIndex;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
  protected readonly tabs: readonly FragmentTabItem[] = [
    {
      value: PaymentsIndexTab.newPayments,
      title$: this.translations.selectTranslate('modules.payments/labels.unpaid_payments.abbr'),
    },
    {
      value: PaymentsIndexTab.paymentsHistory,
      title$: this.translations.selectTranslate('modules.payments/labels.payments_history.abbr'),
    },
  ];

  /** A list that nobody sees isn't kept up to date; whoever comes back gets a new one. */
  protected readonly isEntered = signal(false);
  protected readonly listType = computed(() =>
    this.fragment() === PaymentsIndexTab.paymentsHistory ? 'history' : 'new',
  );

  /** What has been paid meanwhile is no longer to be paid. The history can be long, and stays where it was read. */
  constructor() {
    appReturns()
      .pipe(
        filter(() => this.isEntered() && this.listType() === 'new'),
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
