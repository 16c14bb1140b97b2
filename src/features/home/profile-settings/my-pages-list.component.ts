import { Component, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DOCUMENTS_PAGE_IDS } from '@core/pages/documents-pages';
import { MEMBER_ACCOUNTS_PAGE_IDS } from '@core/pages/member-accounts-pages';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { SECRETARIAT_REQUESTS_PAGE_IDS } from '@core/pages/secretariat-requests-pages';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { pageItem } from './page-item';

const MY_PAGES = [
  MEMBERS_PAGE_IDS.generalMemberProfile,
  PAYMENTS_PAGE_IDS.generalPaymentsIndex,
  MEMBER_ACCOUNTS_PAGE_IDS.generalMemberAccountsIndex,
  MEMBERS_PAGE_IDS.generalMemberFiles,
  DOCUMENTS_PAGE_IDS.generalDocumentsIndex,
  SECRETARIAT_REQUESTS_PAGE_IDS.generalSecretariatRequestsIndex,
  MEMBERS_PAGE_IDS.generalMemberHealthCheckups,
  MEMBERS_PAGE_IDS.generalMemberConsents,
];

/** The acting member's own pages, as far as the club uses them. */
@Component({
  selector: 'qor-my-pages-list',
  imports: [DynamicActionListComponent, TranslocoPipe],
  template: `<qor-dynamic-action-list [heading]="'shared/labels.my_actions.val' | transloco" [items]="items" />`,
})
export class MyPagesListComponent {
  private readonly pages = inject(PagesRegisterService);

  protected readonly items = MY_PAGES.map((id) => this.pages.getRawPage(id))
    .filter((page) => page !== null)
    .map(pageItem);
}
