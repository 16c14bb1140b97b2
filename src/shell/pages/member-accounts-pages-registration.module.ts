import { NgModule } from '@angular/core';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { MEMBER_ACCOUNTS_PAGES } from '@core/pages/member-accounts-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { canAccess } from './can-access';

@NgModule()
export class MemberAccountsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const shared = { part: PROFILE_SETTINGS_PART, isAvailable$: canAccess(REFERENCE_TYPE.memberAccount) };
    this.pagesRegisterService.registerPages([
      this.page({ ...MEMBER_ACCOUNTS_PAGES.generalMemberAccountsIndex, ...shared, iconName: 'app-user-money' }),
      this.page({
        ...MEMBER_ACCOUNTS_PAGES.generalMemberAccountsDetail,
        ...shared,
        parent: MEMBER_ACCOUNTS_PAGES.generalMemberAccountsIndex,
      }),
    ]);
  }
}
