import { Injectable, inject } from '@angular/core';
import { type Observable, combineLatest, map, of } from 'rxjs';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import type { IconName } from '@core/graphics/icon-name';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { MemberAccountsAvailableToPayPaymentService } from '../api/member-accounts-available-to-pay-payment.service';
import { PaymentServicesApiService } from '../api/payment-services-api.service';
import type { Payment } from '../records/payment';
import { SMALLEST_CARD_PAYMENT, amountToPay } from '../records/payment-amounts';
import { PaymentModalFormsService } from './payment-modal-forms.service';
import { PaymentServicesActionsService } from './card/payment-services-actions.service';
import { PaymentsModalService } from './payments-modal.service';
import { wishToPayFromAccount } from './wish-to-pay';

export interface PaymentMethodAction {
  /** The key of its text. */
  title: string;
  icon: IconName;
  action: () => void;
}

/** Offers the ways in which a payment can really be paid. */
@Injectable()
export class PaymentsPaymentMethodService {
  private readonly accounts = inject(MemberAccountsAvailableToPayPaymentService);
  private readonly cardServices = inject(PaymentServicesApiService);
  private readonly cards = inject(PaymentServicesActionsService);
  private readonly modals = inject(PaymentsModalService);
  private readonly modalForms = inject(PaymentModalFormsService);

  /** The gateway allows it in clubs without a card service, too. If that can't be looked up, the form says so. */
  isPaymentPayableByCard(payment: Payment): Observable<boolean> {
    if (!payment.can_use_payment_service || amountToPay(payment) < SMALLEST_CARD_PAYMENT) return of(false);
    return this.cardServices.getAll(QUIET_REQUEST).pipe(
      map(({ length }) => length > 0),
      orGoOnWith(true),
    );
  }

  isPaymentPayableByBank({ money_account }: Payment): Observable<boolean> {
    return of(!!money_account?.isBankAccount);
  }

  isPaymentPayableByCash({ money_account }: Payment): Observable<boolean> {
    return of(!!money_account?.isCashRegister);
  }

  /** An account that can't be looked up is no reason not to pay in another way. */
  isPaymentPayableByMemberAccount(payment: Payment): Observable<boolean> {
    if (!payment.can_use_member_account) return of(false);
    return this.accounts.getMemberAccountsAvailableToPayPayment(payment, { useGeneralEndpoint: true }).pipe(
      map(({ length }) => length > 0),
      orGoOnWith(false),
    );
  }

  /** Always in the same order. Take the first list: it follows the member's accounts. */
  getAvailablePaymentMethods(payment: Payment, presentingElement?: HTMLElement): Observable<PaymentMethodAction[]> {
    return combineLatest({
      byCard: this.isPaymentPayableByCard(payment),
      byBank: this.isPaymentPayableByBank(payment),
      byAccount: this.isPaymentPayableByMemberAccount(payment),
      inCash: this.isPaymentPayableByCash(payment),
    }).pipe(
      map(({ byCard, byBank, byAccount, inCash }) => {
        const methods: (PaymentMethodAction | false)[] = [
          byCard && {
            title: 'modules.payments/payment_services.actions.pay_payment.abbr',
            icon: 'payment-type-card-alt',
            action: () => this.payWithPaymentService(payment, presentingElement),
          },
          byBank && {
            title: 'modules.payments/actions.pay_by_bank_transfer.val',
            icon: 'payment-type-bank-account',
            action: () => this.payWithBankAccount(payment, presentingElement),
          },
          byAccount && {
            title: 'modules.payments/actions.pay_with_member_account.abbr',
            icon: 'payment-type-member-account',
            action: () => this.payWithMemberAccount(payment, presentingElement),
          },
          inCash && {
            title: 'modules.payments/actions.pay_by_cash.val',
            icon: 'payment-type-cash-alt',
            action: () => this.payInCash(payment, presentingElement),
          },
        ];
        return methods.filter((method) => method !== false);
      }),
    );
  }

  payWithPaymentService(payment: Payment, presentingElement?: HTMLElement): void {
    this.cards.payPaymentWithPaymentService(payment, presentingElement).subscribe();
  }

  payWithBankAccount(payment: Payment, presentingElement?: HTMLElement): void {
    this.modals.openPaymentBankAccountInfoModal(payment, presentingElement);
  }

  payWithMemberAccount(payment: Payment, presentingElement?: HTMLElement): void {
    this.cards
      .confirmSecondAttempt(payment, ...wishToPayFromAccount(payment.id))
      .subscribe(() =>
        this.modalForms.openPayWithMemberAccount({ payment, useGeneralEndpoint: true, presentingElement }),
      );
  }

  payInCash(payment: Payment, presentingElement?: HTMLElement): void {
    this.modals.openPaymentCashInfoModal(payment, presentingElement);
  }
}
