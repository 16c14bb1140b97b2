import { NgModule, inject } from '@angular/core';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { MEMBER_ACCOUNTS_PAGES } from '@core/pages/member-accounts-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

@NgModule()
export class MemberAccountsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const isAvailable$ = inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.memberAccount,
      permissionType: 'access',
    });
    const shared = { part: PROFILE_SETTINGS_PART, isAvailable$ };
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
