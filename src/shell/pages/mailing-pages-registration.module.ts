import { NgModule } from '@angular/core';
import { INBOX_PART } from '@core/pages/app-part';
import { MAILING_PAGES } from '@core/pages/mailing-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { canAccess } from './can-access';

@NgModule()
export class MailingPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const shared = {
      part: INBOX_PART,
      iconName: 'e-mailing',
      isAvailable$: canAccess(REFERENCE_TYPE.mailingMessage),
    } as const;
    this.pagesRegisterService.registerPages([
      this.page({ ...MAILING_PAGES.generalMailingMessagesIndex, ...shared }),
      this.page({
        ...MAILING_PAGES.generalMailingMessageDetail,
        ...shared,
        parent: MAILING_PAGES.generalMailingMessagesIndex,
      }),
    ]);
  }
}
