import { NgModule } from '@angular/core';
import { INBOX_PART } from '@core/pages/app-part';
import { NOTIFICATIONS_PAGES } from '@core/pages/notifications-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class NotificationsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({
        ...NOTIFICATIONS_PAGES.generalNotificationsIndex,
        part: INBOX_PART,
        iconName: 'app-notifications-fill',
      }),
    ]);
  }
}
