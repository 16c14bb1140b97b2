import { Component, computed, effect, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { map, merge } from 'rxjs';
import { type RequestOptions, isRequestOptionsConfig } from '@core/api/request-options';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { MEMBER_ACCOUNTS_PAGE_IDS } from '@core/pages/member-accounts-pages';
import { routeId } from '@core/pages/route-values';
import { appReturns } from '@core/platform/app-returns';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withRelations } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { ButtonComponent } from '@kit/button/button.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { ActiveMemberMemberAccountsService } from '../api/active-member-member-accounts.service';
import { MemberAccountsApiModule } from '../api/member-accounts-api.module';
import { MemberAccountsTransactionsApiService } from '../api/member-accounts-transactions-api.service';
import { PaymentsApiModule } from '../api/payments-api.module';
import type { MemberAccount } from '../records/member-account';
import { accountChanges } from './account-changes';
import { GeneralMemberAccountsModalFormsService } from './general-member-accounts-modal-forms.service';
import { MemberAccountBalanceComponent } from './member-account-balance.component';
import { MemberAccountDetailHistoryItemComponent } from './member-account-detail-history-item.component';
import { MemberAccountDetailItemHeaderComponent } from './member-account-detail-item-header.component';
import { MemberAccountPaymentsSummaryListComponent } from './member-account-payments-summary-list.component';

/** One account of the acting member: what is in it, what happened, and how to top it up. */
@Component({
  selector: 'qor-member-account-detail-page',
  imports: [
    ButtonComponent,
    EntityListShellComponent,
    IonContent,
    ListHeadingComponent,
    LoadedComponent,
    MemberAccountBalanceComponent,
    MemberAccountDetailHistoryItemComponent,
    MemberAccountDetailItemHeaderComponent,
    MemberAccountPaymentsSummaryListComponent,
    MemberAccountsApiModule,
    PageColumnComponent,
    PageHeaderComponent,
    PaymentsApiModule,
    RefreshableDirective,
    RefresherComponent,
    SkeletonComponent,
    TranslocoPipe,
  ],
  providers: [GeneralMemberAccountsModalFormsService],
  template: `
    <qor-page-header
      [parentPageId]="pageIds.generalMemberAccountsIndex"
      [title]="pageIds.generalMemberAccountsDetail | transloco"
    />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-loaded skeleton="textWithIcon" [of]="memberAccount">
        @if (memberAccount.value(); as account) {
          <qor-page-column>
            <qor-member-account-detail-item-header [memberAccount]="account" />
            <qor-member-account-balance [memberAccount]="account" />
            <qor-member-account-payments-summary-list [memberAccount]="account" />
            @if (account.is_top_up_allowed) {
              <qor-button color="systemContrast" (click)="openTopUpDialog(account)">{{
                'modules.member_accounts/top_up.actions.top_up_account.val' | transloco
              }}</qor-button>
            }
            <qor-entity-list
              [dataLoader]="loadHistory"
              [loadingContentTpl]="skeleton"
              [options]="options()"
              [prependContentTpl]="heading"
              [recordTpl]="record"
            />
          </qor-page-column>
        }
      </qor-loaded>
    </ion-content>

    <ng-template let-count #heading>
      @if (count) {
        <qor-list-heading>{{ 'modules.member_accounts/labels.transactions_count.val' | transloco }}</qor-list-heading>
      }
    </ng-template>
    <ng-template let-activity #record>
      <qor-member-account-detail-history-item [memberAccountTransaction]="activity" />
    </ng-template>
    <ng-template #skeleton><qor-skeleton variant="avatar" /></ng-template>
  `,
  styles: `
    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }
  `,
})
export class MemberAccountDetailPageComponent {
  private readonly accounts = inject(ActiveMemberMemberAccountsService);
  private readonly transactions = inject(MemberAccountsTransactionsApiService);
  private readonly modalForms = inject(GeneralMemberAccountsModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly refreshable = viewChild(RefreshableDirective);
  private readonly memberAccountId = routeId('memberAccountId');

  protected readonly pageIds = MEMBER_ACCOUNTS_PAGE_IDS;

  /** Null for an account that isn't the member's. */
  protected readonly memberAccount = keepLoaded({
    params: this.memberAccountId,
    load: (request, accountId) =>
      this.accounts
        .getActiveMemberMemberAccounts(request)
        .pipe(map((accounts) => accounts.find(({ id }) => id === accountId) ?? null)),
    announced$: merge(accountChanges(), appReturns()),
    refreshable: this.refreshable,
  });

  private readonly balance = computed(() => {
    const { state, transactions_count } = this.memberAccount.value()?.member_account_analytics ?? {};
    return `${state?.value} after ${transactions_count}`;
  });

  /** New ones load the history anew: it has to explain the balance. */
  protected readonly options = computed(() => {
    this.balance();
    return createDataGridOptions(
      withFilter('member_account_id', FilterOperator.EQUAL, this.memberAccountId()),
      withRelations(MemberAccountDetailHistoryItemComponent.requiredRelations),
      sortByCreatedDesc,
    );
  });
  /** The club books behind the app's back. */
  protected readonly loadHistory = (request: RequestOptions) =>
    this.transactions.getAllWithMeta({
      ...(isRequestOptionsConfig(request) ? request : { options: request }),
      clearCacheBeforeRequest: true,
    });

  constructor() {
    const navigation = inject(FailureNavigationService);
    effect(() => {
      if (this.memberAccount.value() === null) navigation.open(ERROR_PAGE_URLS.notFound);
    });
  }

  protected openTopUpDialog(account: MemberAccount): void {
    this.modalForms.openTopUpMemberAccountForm(account, this.outlet?.nativeEl);
  }
}
