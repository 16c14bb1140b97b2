import { NgModule } from '@angular/core';
import { InternalNoteService } from '@features/administration/internal-notes/internal-note.service';
import { MemberAccountsApiModule } from '../api/member-accounts-api.module';
import { PaymentServicesApiModule } from '../api/payment-services-api.module';
import { PaymentsApiModule } from '../api/payments-api.module';
import { GeneralPaymentActionsService } from './account/general-payment-actions.service';
import { PaymentServicesActionsService } from './card/payment-services-actions.service';
import { ManagementPaymentActionsService } from '../management/management-payment-actions.service';
import { PaymentModalFormsService } from './payment-modal-forms.service';
import { PaymentsModalService } from './payments-modal.service';
import { PaymentsPaymentMethodService } from './payments-payment-method.service';

/** Every way to pay, with its dialogs. */
@NgModule({
  imports: [MemberAccountsApiModule, PaymentServicesApiModule, PaymentsApiModule],
  providers: [
    GeneralPaymentActionsService,
    InternalNoteService,
    ManagementPaymentActionsService,
    PaymentModalFormsService,
    PaymentServicesActionsService,
    PaymentsModalService,
    PaymentsPaymentMethodService,
  ],
})
export class PaymentsPaymentMethodModule {}
