import { NgModule } from '@angular/core';
import { GUARD_PART } from '@core/pages/app-part';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class GuardPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({ ...MEMBERS_PAGES.guardChooseMember, part: GUARD_PART }),
      this.page({ ...MEMBERS_PAGES.guardMemberConsents, part: GUARD_PART }),
      this.page({ ...MEMBERS_PAGES.guardMemberDataCheck, part: GUARD_PART }),
    ]);
  }
}
