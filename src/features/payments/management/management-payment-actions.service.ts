import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type MonoTypeOperatorFunction, type Observable, type Subject, map, switchMap, tap } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { ManagementPaymentsApiService } from '../api/management-payments-api.service';
import { PaymentNotificationsApiService } from '../api/payment-notifications-api.service';
import { PaymentActionsService } from '../payment-actions.service';
import { Payment } from '../records/payment';

/** What the club's staff do with a payment. Whatever is done is announced; a question that is declined ends it. */
@Injectable()
export class ManagementPaymentActionsService {
  private readonly payments = inject(ManagementPaymentsApiService);
  private readonly notifications = inject(PaymentNotificationsApiService);
  private readonly actions = inject(PaymentActionsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  updatePayment(payment: Payment): Observable<Payment> {
    return this.payments.updatePart(payment).pipe(announceOn(this.actions.paymentUpdated));
  }

  cancelPayment(id: number): Observable<Payment> {
    return this.confirmService
      .confirm({ message: 'modules.payments/actions.cancel_payment.title' })
      .pipe(this.change({ id, cancelled_at: new Date() }), announceOn(this.actions.paymentCancelled));
  }

  recoverPayment(id: number): Observable<Payment> {
    return this.confirmService
      .confirm({ message: 'modules.payments/actions.recover_payment.title' })
      .pipe(this.change({ id, cancelled_at: null }), announceOn(this.actions.paymentRecovered));
  }

  markPaymentAsUncollectible(id: number): Observable<Payment> {
    return this.confirmService
      .confirm({
        message: 'modules.payments/actions.mark_uncollectible.title',
        description: 'modules.payments/actions.mark_uncollectible.desc',
      })
      .pipe(
        this.change({ id, uncollectible_at: new Date() }),
        announceOn(this.actions.paymentUncollectibleStatusChange),
      );
  }

  markPaymentAsCollectible(id: number): Observable<Payment> {
    return this.confirmService
      .confirm({
        message: 'modules.payments/actions.mark_collectible.title',
        description: 'modules.payments/actions.mark_collectible.desc',
      })
      .pipe(this.change({ id, uncollectible_at: null }), announceOn(this.actions.paymentUncollectibleStatusChange));
  }

  deletePayment(payment: Payment): Observable<Payment> {
    return this.confirmService.confirm({ message: 'modules.payments/actions.delete_payment.title' }).pipe(
      switchMap(() => this.payments.delete(payment)),
      map(() => Object.assign(payment, { deleted_at: new Date() })),
      announceOn(this.actions.paymentDeleted),
    );
  }

  sendPaymentNotification(payment: Payment): Observable<Payment> {
    return this.confirmService.confirm({ message: 'modules.payments.notifications/actions.notify_payment.title' }).pipe(
      switchMap(() => this.notifications.sendPaymentNotification(payment.id)),
      map(() => Object.assign(payment, { notified_at: new Date() })),
      announceOn(this.actions.paymentUpdated),
      tap(() => this.toasts.success(this.translations.translate('shared/labels.success.val'), '')),
    );
  }

  /** Sends the one field and nothing else. */
  private change(part: object): (confirmed$: Observable<void>) => Observable<Payment> {
    return (confirmed$) => confirmed$.pipe(switchMap(() => this.payments.updatePart(new Payment(part))));
  }
}

const announceOn = (subject: Subject<Payment>): MonoTypeOperatorFunction<Payment> =>
  tap((payment) => subject.next(payment));
