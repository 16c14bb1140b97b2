import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { type Observable, map, take } from 'rxjs';
import { type RequestOptions, isRequestOptionsConfig } from '@core/api/request-options';
import { MEMBER_ACCOUNTS_PAGE_IDS } from '@core/pages/member-accounts-pages';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { DataGridOptions } from '@core/query/data-grid-options';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import type { ListAnswer } from '@data-grid/entity-list/versatile-entity-list.component';
import { ActiveMemberMemberAccountsService } from '../api/active-member-member-accounts.service';
import type { MemberAccount } from '../records/member-account';
import { accountChanges } from './account-changes';
import { MemberAccountItemComponent } from './member-account-item.component';

/** All accounts of the acting member, at once. */
@Component({
  selector: 'qor-member-accounts-list',
  imports: [EntityListShellComponent, IonRouterLink, MemberAccountItemComponent, PageLinkPipe, RouterLink],
  template: `
    <qor-entity-list [dataLoader]="loadAccounts" [options]="options()" [recordTpl]="record" />
    <ng-template let-account #record>
      <!-- The button inside takes the focus. -->
      <qor-member-account-item
        tabindex="-1"
        [memberAccount]="account"
        [routerLink]="detailPage | pageLink: { memberAccountId: account.id }"
      />
    </ng-template>
  `,
})
export class MemberAccountsListComponent {
  private readonly accounts = inject(ActiveMemberMemberAccountsService);

  protected readonly detailPage = inject(PagesRegisterService).getRawPage(
    MEMBER_ACCOUNTS_PAGE_IDS.generalMemberAccountsDetail,
  );
  /** New ones load the list anew. */
  protected readonly options = toSignal(accountChanges().pipe(map(() => new DataGridOptions())), {
    initialValue: new DataGridOptions(),
  });

  /** Balances change behind the app's back, so that each load asks anew. */
  protected readonly loadAccounts = (request: RequestOptions): Observable<ListAnswer<MemberAccount>> =>
    this.accounts
      .getActiveMemberMemberAccounts({
        ...(isRequestOptionsConfig(request) && request),
        clearCacheBeforeRequest: true,
      })
      .pipe(
        take(1),
        map((data) => ({
          data,
          meta: { current_page: 1, page_count: 1, item_count: data.length, items_per_page: data.length },
        })),
      );
}
