import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { TranslocoPipe } from '@jsverse/transloco';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import type { MemberAccount } from '../records/member-account';

/** What is still to be paid before the account grows; leads to the payments. */
@Component({
  selector: 'qor-member-account-payments-summary-list',
  imports: [
    ColoredTextComponent,
    IonItem,
    IonRouterLink,
    ItemDetailIconComponent,
    ItemListComponent,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    @if (memberAccount().payments_summary; as summary) {
      @if (summary.count && paymentsPage(); as page) {
        <qor-item-list [isSingle]="true">
          <ion-item [button]="true" [detail]="false" [routerLink]="page.absolutePath">
            <span>{{ 'modules.events/detail_stats.not_paid_payments.desc' | transloco }}</span>
            <qor-colored-text
              slot="end"
              [coloredText]="{ text: summary.sum?.formatted ?? '', atomType: summary.statusColor }"
            />
            <qor-item-detail-icon slot="end" />
          </ion-item>
        </qor-item-list>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MemberAccountPaymentsSummaryListComponent {
  readonly memberAccount = input.required<MemberAccount>();

  protected readonly paymentsPage = toSignal(inject(PagesRegisterService).get(PAYMENTS_PAGE_IDS.generalPaymentsIndex));
}
