import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, filter, mergeMap, switchMap, take, tap } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { sendsOnce } from '@core/api/sends-once';
import { tellsOfCopies } from '@core/api/tells-of-copies';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PAYMENTS_PAGE_IDS } from '@core/pages/payments-pages';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { AuthService } from '@session/auth.service';
import { GeneralMemberAccountsApiService } from '../api/general-member-accounts-api.service';
import { GeneralPaymentsApiService } from '../api/general-payments-api.service';
import { PaymentActionsService } from '../payment-actions.service';
import type { MemberAccount } from '../records/member-account';
import type { MemberAccountTopUp } from '../records/member-account-top-up';
import type { Payment } from '../records/payment';

@Injectable()
export class GeneralMemberAccountsModalFormsService {
  private readonly modalForms = inject(ModalFormService);
  private readonly accounts = inject(GeneralMemberAccountsApiService);
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly auth = inject(AuthService);
  private readonly paymentActions = inject(PaymentActionsService);
  private readonly apiCache = inject(ApiCacheService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly translations = inject(TranslocoService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);
  private readonly sendOnce = sendsOnce();
  private readonly tellOfCopies = tellsOfCopies({
    message: 'modules.member_accounts/top_up.hints.created_twice.title',
    description: 'modules.member_accounts/top_up.hints.created_twice.desc',
  });

  /** A top-up is a payment: it leads to the member's payments, where it waits to be paid. */
  openTopUpMemberAccountForm(memberAccount: MemberAccount, presentingElement?: HTMLElement): void {
    defer(() => import('./top-up-member-account-form.component'))
      .pipe(
        switchMap(({ TopUpMemberAccountFormComponent }) =>
          this.modalForms.create$({
            modalTitle$: this.translations.selectTranslate('shared/top_up.actions.top_up_account.val'),
            formComponent: { standaloneComponent: TopUpMemberAccountFormComponent, parentInjector: this.injector },
            defaults: memberAccount,
            buttons: [
              {
                type: 'submit',
                label$: this.translations.selectTranslate(
                  'modules.member_accounts/top_up.actions.create_top_up_payment.val',
                ),
              },
            ],
            afterSubmit$: (topUp: MemberAccountTopUp) => {
              topUp.member_id = this.auth.currentSession$.value?.active_member?.id;
              return this.sendOnce(memberAccount.id, {
                send: (request) => this.accounts.topUpMemberAccount(topUp, request),
                arrived$: this.findArrived(memberAccount, topUp),
                handleCopies: this.tellOfCopies,
              });
            },
            presentingElement,
          }),
        ),
        tap((payment) => this.announce(payment)),
        whileOnSamePage(this.router),
      )
      .subscribe(() => this.showPayments());
  }

  /** The payments of attempts whose answers were lost: the account didn't know them when the form was opened. */
  private findArrived({ id, payments_summary }: MemberAccount, { amount }: MemberAccountTopUp): Observable<Payment> {
    const known = payments_summary?.id ?? [];
    const options = createDataGridOptions(
      withFilter('member_account_id', FilterOperator.EQUAL, id),
      withFilter('paid_at', FilterOperator.EQUAL, FilterNullValue.null),
      withoutPagination,
    );
    return this.payments.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      mergeMap((payments) => payments),
      filter((payment) => payment.amount === amount && !known.includes(payment.id)),
    );
  }

  private announce(payment: Payment): void {
    for (const endpoint of ['members', GeneralMemberAccountsApiService.endpoint]) this.apiCache.clearEndpoint(endpoint);
    this.paymentActions.paymentUpdated.next(payment);
  }

  private showPayments(): void {
    const path = this.pages.getRawPage(PAYMENTS_PAGE_IDS.generalPaymentsIndex)?.absolutePath;
    if (path) this.router.navigateByUrl(path).catch((error: unknown) => this.errorHandler.handleError(error));
  }
}
