import { AsyncPipe } from '@angular/common';
import { Component, ErrorHandler, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, defaultIfEmpty, map, of, take } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { reportFailure } from '@core/errors/report-failure';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination, withRelations, withSort } from '@core/query/data-grid-modifiers';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import type { UpdatedItemsChange } from '@data-grid/entity-list/list-changes';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { SkeletonPageComponent } from '@kit/skeleton-page/skeleton-page.component';
import { GeneralPaymentsApiService } from '../api/general-payments-api.service';
import { PaymentActionsService } from '../payment-actions.service';
import { Payment } from '../records/payment';
import { PaymentItemComponent } from './payment-item.component';

export type PaymentsListType = 'new' | 'history';

const withPlan = withRelations(['payment_schedule', 'next_scheduled_amount']);

const QUERIES = {
  /** What is due first stands on top. */
  new: createDataGridOptions(
    withFilter('paid_at', FilterOperator.EQUAL, FilterNullValue.null),
    withFilter('cancelled_at', FilterOperator.EQUAL, FilterNullValue.null),
    withSort('maturity_at', 'ascend'),
    withPlan,
  ),
  /** Either of the dates is enough. */
  history: createDataGridOptions(
    withFilter(['paid_at', 'cancelled_at'], FilterOperator.NOT_EQUAL, FilterNullValue.null),
    withSort('created_at', 'descend'),
    withPlan,
  ),
};

/** The acting member's payments: those to be paid, or the others. */
@Component({
  selector: 'qor-payments-list',
  imports: [
    AsyncPipe,
    EntityListShellComponent,
    IonRouterLink,
    NoResultsComponent,
    PageLinkPipe,
    PaymentItemComponent,
    RouterLink,
    SkeletonPageComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-entity-list
      [dataLoader]="loadPayments"
      [emptyContentTpl]="paymentsListType() === 'new' ? nothingToPay : noHistory"
      [options]="options()"
      [recordTpl]="record"
      [updatedItemsLoader]="updatedPayments"
    />

    <ng-template let-payment #record>
      <!-- The button inside takes the focus. -->
      <qor-payment-item
        tabindex="-1"
        [payment]="payment"
        [routerLink]="detailPage | pageLink: { paymentId: payment.id }"
      />
    </ng-template>

    <ng-template #nothingToPay>
      @switch (hasAnyPayments$ | async) {
        @case (true) {
          <qor-no-results illustration="money-dualtone" [title]="'modules.payments/labels.all_paid.desc' | transloco" />
        }
        @case (false) {
          <qor-no-results
            illustration="no-payments-dualtone"
            [title]="'modules.payments/hints.no_payments.title' | transloco"
          />
        }
        @default {
          <qor-skeleton-page variant="textWithIcon" />
        }
      }
    </ng-template>

    <ng-template #noHistory>
      <qor-no-results
        illustration="no-payment-history-dualtone"
        [title]="'modules.payments/hints.no_payments_history.title' | transloco"
      />
    </ng-template>
  `,
})
export class PaymentsListComponent {
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly actions = inject(PaymentActionsService);
  private readonly errorHandler = inject(ErrorHandler);

  readonly paymentsListType = input.required<PaymentsListType>();

  protected readonly detailPage = inject(PagesRegisterService).getRawPage(PAYMENTS_PAGE_IDS.generalPaymentDetail);
  protected readonly options = computed(() => QUERIES[this.paymentsListType()]);
  protected readonly loadPayments = (request: RequestOptions) => this.payments.getAllWithMeta(request);
  protected readonly updatedPayments = (): Observable<UpdatedItemsChange<Payment>> =>
    this.actions.paymentUpdated.pipe(map((item) => ({ items: [{ item }], itemType: Payment })));

  /** Asked only where there is nothing to pay. Without an answer the good news holds: it is true either way. */
  protected readonly hasAnyPayments$ = this.payments
    .getAllWithMeta({ ...QUIET_REQUEST, options: createDataGridOptions(withPagination(0)) })
    .pipe(
      take(1),
      map(({ meta }) => meta.item_count > 0),
      reportFailure(this.errorHandler, of(true)),
      defaultIfEmpty(true),
    );
}
