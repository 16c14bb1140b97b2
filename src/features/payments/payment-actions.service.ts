import { Injectable, type OnDestroy } from '@angular/core';
import { Subject, merge } from 'rxjs';
import type { Payment } from './records/payment';

/** Tells open lists and pages what happens to payments. */
@Injectable({ providedIn: 'root' })
export class PaymentActionsService implements OnDestroy {
  /** May know nothing but the id: load the payment anew, or merge. */
  readonly paymentUpdated = new Subject<Payment>();
  readonly paymentCancelled = new Subject<Payment>();
  readonly paymentRecovered = new Subject<Payment>();
  readonly paymentDeleted = new Subject<Payment>();
  readonly paymentUncollectibleStatusChange = new Subject<Payment>();

  readonly allPaymentsActions$ = merge(
    this.paymentUpdated,
    this.paymentCancelled,
    this.paymentRecovered,
    this.paymentDeleted,
    this.paymentUncollectibleStatusChange,
  );

  ngOnDestroy(): void {
    this.paymentUpdated.complete();
    this.paymentCancelled.complete();
    this.paymentRecovered.complete();
    this.paymentDeleted.complete();
    this.paymentUncollectibleStatusChange.complete();
  }
}
