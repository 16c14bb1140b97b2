import { Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { type Observable, of } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withRelations } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { MemberAccountsTransactionsExportFormComponent } from '@features/payments/accounts/member-accounts-transactions-export-form.component';
import { ManagementPaymentsApiService } from '@features/payments/api/management-payments-api.service';
import { MemberAccountControlComponent } from '@features/payments/choosing/member-account-control.component';
import { PaymentGroupIdControlComponent } from '@features/payments/choosing/payment-group-id-control.component';
import { ManagementPaymentActionsService } from '@features/payments/management/management-payment-actions.service';
import { PaymentModalFormsService } from '@features/payments/paying/payment-modal-forms.service';
import { PaymentsPaymentMethodModule } from '@features/payments/paying/payments-payment-method.module';
import { Payment } from '@features/payments/records/payment';
import { PaymentTransaction } from '@features/payments/records/payment-transaction';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { PillButtonComponent } from '@kit/pill-button/pill-button.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ControlStatesComponent } from '../forms/control-states.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/** In installments, in cash, of a group with installments, in crowns. */
const SOME_PAYMENTS = createDataGridOptions(
  withFilter('id', FilterOperator.IN, [51, 52, 55, 63]),
  withRelations(['member', 'payment_schedule', 'payment_group']),
);

const STAFF = { basic: { read: true } };

interface Deed {
  name: string;
  deed$: Observable<unknown>;
}

@Component({
  selector: 'qor-gallery-payment-forms',
  imports: [
    ControlStatesComponent,
    GalleryExampleComponent,
    LoadedComponent,
    MemberAccountControlComponent,
    PaymentGroupIdControlComponent,
    PaymentsPaymentMethodModule,
    PillButtonComponent,
    ReactiveFormsModule,
  ],
  template: `
    <qor-gallery-example heading="Changing a payment, and its proof">
      <qor-loaded [of]="payments">
        @for (payment of payments.value(); track payment.id) {
          <p>
            {{ payment.name }}
            <qor-pill-button qorAtom="secondary" (click)="forms.openUpdatePaymentForm(payment)"
              >Edit {{ payment.id }}</qor-pill-button
            >
            <qor-pill-button qorAtom="secondary" (click)="forms.openUpdatePaymentPayerForm(payment)"
              >Payer {{ payment.id }}</qor-pill-button
            >
            <qor-pill-button qorAtom="secondary" (click)="forms.openPaymentConfirmationForm(payment)"
              >Proof {{ payment.id }}</qor-pill-button
            >
            <qor-pill-button qorAtom="secondary" (click)="forms.openInternalForm(payment, true)"
              >Note {{ payment.id }}</qor-pill-button
            >
          </p>
        }
      </qor-loaded>
    </qor-gallery-example>

    <qor-gallery-example heading="What the office does with a payment">
      @for (one of deeds; track one.name) {
        <qor-pill-button qorAtom="secondary" (click)="run(one)">{{ one.name }}</qor-pill-button>
      }
      <qor-pill-button qorAtom="secondary" (click)="forms.openPaymentDataExportModal(someday)"
        >How to pay it</qor-pill-button
      >
      <qor-pill-button qorAtom="secondary" (click)="forms.openPaymentConfirmationForm(paid, transaction)"
        >Proof of one transaction</qor-pill-button
      >
    </qor-gallery-example>

    <qor-gallery-example heading="Changes of member accounts in a file">
      <qor-pill-button qorAtom="secondary" (click)="openExport({})">Of all accounts</qor-pill-button>
      <qor-pill-button qorAtom="secondary" (click)="openExport({ memberAccountIds: [1] })">Of one</qor-pill-button>
    </qor-gallery-example>

    <qor-gallery-control-states heading="A member account" [filled]="account">
      <ng-template let-control>
        <qor-member-account-control label="Account" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="A group of payments" [filled]="1">
      <ng-template let-control>
        <qor-payment-group-id-control label="Group" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class PaymentFormsPage {
  private readonly paymentsApi = inject(ManagementPaymentsApiService);
  private readonly modalForms = inject(ModalFormService);
  private readonly tellFailure = tellsFailures();

  private readonly actions = inject(ManagementPaymentActionsService);

  protected readonly forms = inject(PaymentModalFormsService);
  protected readonly someday = new Payment({ id: 52, _permissions: STAFF });
  protected readonly paid = new Payment({ id: 60, _permissions: STAFF });
  protected readonly transaction = new PaymentTransaction({ id: 600, transaction_id: 600 });
  protected readonly deeds: readonly Deed[] = [
    { name: 'Cancel it', deed$: this.actions.cancelPayment(this.someday.id) },
    { name: 'Restore it', deed$: this.actions.recoverPayment(this.someday.id) },
    { name: 'Write it off', deed$: this.actions.markPaymentAsUncollectible(this.someday.id) },
    { name: 'Hope for it', deed$: this.actions.markPaymentAsCollectible(this.someday.id) },
    { name: 'Remind of it', deed$: this.actions.sendPaymentNotification(this.someday) },
    { name: 'Delete it', deed$: this.actions.deletePayment(this.someday) },
  ];
  protected readonly account = { id: 1, name: 'Kit money' };
  protected readonly payments = keepLoaded({
    load: (request) => this.paymentsApi.getAll({ ...request, options: SOME_PAYMENTS }),
  });

  protected run({ deed$ }: Deed): void {
    deed$.subscribe({ error: this.tellFailure });
  }

  protected openExport(defaults: object): void {
    this.modalForms.create({
      modalTitle$: of('Export'),
      formComponent: { standaloneComponent: MemberAccountsTransactionsExportFormComponent },
      defaults,
      afterSubmit$: (value) => of(value),
    });
  }
}
