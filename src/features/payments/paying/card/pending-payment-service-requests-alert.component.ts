import { Component, computed, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { skip } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { AlertComponent } from '@kit/alert/alert.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { GeneralPaymentsApiService } from '../../api/general-payments-api.service';
import type { Payment } from '../../records/payment';
import type { PaymentServiceRequest } from '../../records/payment-service-request';
import { PaymentServicesActionsService } from './payment-services-actions.service';

/** Card payments that were begun and not finished: go on, or give up. */
@Component({
  selector: 'qor-pending-payment-service-requests-alert',
  imports: [AlertComponent, PrettyCurrencyPipe, TranslocoPipe],
  template: `
    @if (pending().length) {
      <qor-alert
        qorAtom="warning"
        [content]="requests"
        [heading]="'modules.payments/payment_services.hints.payment_have_pending_service_requests.val' | transloco"
      />
    }
    <ng-template #requests>
      @for (request of pending(); track request.id) {
        <div>
          {{ request.amount?.value | prettyCurrency: payment().currency_id }} (<button
            type="button"
            (click)="processPaymentServiceRequest(request)"
          >
            Uhradit</button
          >,
          <button type="button" class="danger" (click)="cancelPaymentServiceRequest(request)">
            {{ 'modules.payments/payment_services.actions.cancel_service_request.val' | transloco }}</button>)
        </div>
      }
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      font-weight: 600;
      text-decoration: underline;
      text-underline-offset: 0.15em;
      cursor: pointer;
    }

    .danger {
      color: var(--theme-color-danger-text);
    }
  `,
})
export class PendingPaymentServiceRequestsAlertComponent {
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly actions = inject(PaymentServicesActionsService);
  private readonly tellFailure = tellsFailures();

  readonly payment = input.required<Payment>();

  private readonly requests = keepLoaded({
    params: computed(() => this.payment().id),
    load: (_request, id) => this.payments.getPaymentPaymentServiceRequests(id, QUIET_REQUEST),
    announced$: toObservable(this.payment).pipe(skip(1)),
  });
  protected readonly pending = computed(() => (this.requests.value() ?? []).filter(({ isPending }) => isPending));

  protected processPaymentServiceRequest(request: PaymentServiceRequest): void {
    this.actions.processPaymentServiceRequest(request).subscribe();
  }

  protected cancelPaymentServiceRequest(request: PaymentServiceRequest): void {
    this.actions.cancelPaymentServiceRequest(request).subscribe({ error: this.tellFailure });
  }
}
