import { NgModule } from '@angular/core';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { PAYMENTS_PAGES } from '@core/pages/payments-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { canAccess } from './can-access';

@NgModule()
export class PaymentsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const shared = { part: PROFILE_SETTINGS_PART, isAvailable$: canAccess(REFERENCE_TYPE.payment) };
    this.pagesRegisterService.registerPages([
      this.page({ ...PAYMENTS_PAGES.generalPaymentsIndex, ...shared, iconName: 'app-payments' }),
      this.page({ ...PAYMENTS_PAGES.generalPaymentDetail, ...shared, parent: PAYMENTS_PAGES.generalPaymentsIndex }),
    ]);
  }
}
