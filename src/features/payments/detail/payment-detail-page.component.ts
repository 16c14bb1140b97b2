import { Component, effect, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { filter, merge } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { routeId } from '@core/pages/route-values';
import { appReturns } from '@core/platform/app-returns';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { IsForActiveMemberPolicyService } from '@features/members/is-for-active-member-policy.service';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { RteComponent } from '@kit/rte/rte.component';
import { GeneralPaymentsApiService } from '../api/general-payments-api.service';
import { PaymentsApiModule } from '../api/payments-api.module';
import {
  PaymentsUserViewRecordsModule,
  PaymentsUserViewRecordsService,
} from '../api/payments-user-view-records.service';
import { PaymentItemComponent } from '../list/payment-item.component';
import { PaymentsPaymentMethodModule } from '../paying/payments-payment-method.module';
import { PaymentActionsService } from '../payment-actions.service';
import { PaymentsModalFormsService } from '../transactions/payments-modal-forms.service';
import { PaymentDetailButtonsComponent } from './payment-detail-buttons.component';
import { PaymentDetailComponent } from './payment-detail.component';
import { PaymentPayerInformationComponent } from './payment-payer-information.component';
import { PaymentReceiverInformationComponent } from './payment-receiver-information.component';

const OPTIONS = createDataGridOptions(
  withRelations([
    'money_account',
    'member',
    'billing_data',
    'discounts',
    'payment_transactions_count',
    'can_use_payment_service',
    'payment_schedule',
    'next_scheduled_amount',
    'confirmation_export_allowed',
    'can_use_member_account',
    'supports_payment_symbols',
  ]),
);

/** One payment, and every way to pay it. */
@Component({
  selector: 'qor-payment-detail-page',
  imports: [
    IonContent,
    IonItem,
    ItemListComponent,
    LoadedComponent,
    PageColumnComponent,
    PageHeaderComponent,
    PaymentDetailButtonsComponent,
    PaymentDetailComponent,
    PaymentItemComponent,
    PaymentPayerInformationComponent,
    PaymentReceiverInformationComponent,
    PaymentsApiModule,
    PaymentsPaymentMethodModule,
    PaymentsUserViewRecordsModule,
    RefreshableDirective,
    RefresherComponent,
    RteComponent,
    TranslocoPipe,
  ],
  providers: [PaymentsModalFormsService],
  template: `
    <qor-page-header [parentPageId]="pageIds.generalPaymentsIndex" [title]="pageIds.generalPaymentDetail | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-loaded skeleton="textWithIcon" [of]="payment">
        @if (payment.value(); as payment) {
          <qor-page-column>
            <qor-payment-item [isWide]="true" [payment]="payment" />
            <qor-payment-detail-buttons [payment]="payment">
              @if (payment.description) {
                <qor-item-list
                  [heading]="'modules.payments/payment_detail.labels.payment_data.title' | transloco"
                  [isSingle]="true"
                >
                  <ion-item><qor-rte [content]="payment.description" /></ion-item>
                </qor-item-list>
              }
              <qor-payment-detail [payment]="payment" />
            </qor-payment-detail-buttons>
            <qor-payment-payer-information [payment]="payment" />
            @if (payment.money_account?.isBankAccount) {
              <qor-payment-receiver-information [payment]="payment" />
            }
          </qor-page-column>
        }
      </qor-loaded>
    </ion-content>
  `,
  styles: `
    qor-payment-item {
      --payment-amount-font-size: var(--qor-text-xl);
    }
  `,
})
export class PaymentDetailPageComponent {
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly isForActiveMember = inject(IsForActiveMemberPolicyService).isForActiveMember();
  private readonly paymentId = routeId('paymentId');
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly pageIds = PAYMENTS_PAGE_IDS;

  /**
   * Whoever comes back from the page of a card provider has to see what has become of it. What the other parent has paid
   * meanwhile must not be offered once more: the gateway can't refuse a bank transfer.
   */
  protected readonly payment = keepLoaded({
    params: this.paymentId,
    load: (request, id) =>
      this.payments.getSingle(id, { ...request, options: OPTIONS, valuePolicies: [this.isForActiveMember] }),
    announced$: merge(
      inject(PaymentActionsService).paymentUpdated.pipe(filter(({ id }) => id === this.paymentId())),
      inject(MembersWsApiService).activeMemberOldPayment$,
      appReturns(),
    ),
    refreshable: this.refreshable,
  });

  constructor() {
    const views = inject(PaymentsUserViewRecordsService);
    effect(() => {
      const id = this.paymentId();
      if (id) views.userViewedPayment(id, UserViewRecordSource.manual);
    });
  }
}
