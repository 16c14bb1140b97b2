import { NgModule } from '@angular/core';
import { MEMBER_INVITATION_PAGES } from '@core/pages/member-invitation-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class InvitationPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([this.page(MEMBER_INVITATION_PAGES.invitationDetail)]);
  }
}
