import { NgModule } from '@angular/core';
import { IN_CLUB_SEGMENT } from '@core/pages/app-part';
import { INBOX_PAGES } from '@core/pages/inbox-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class InboxPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({ ...INBOX_PAGES.inboxIndex, part: IN_CLUB_SEGMENT, iconName: 'inbox-plane-fill' }),
    ]);
  }
}
