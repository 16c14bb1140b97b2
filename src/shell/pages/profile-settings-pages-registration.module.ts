import { NgModule } from '@angular/core';
import { IN_CLUB_SEGMENT } from '@core/pages/app-part';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class ProfileSettingsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({
        ...PROFILE_SETTINGS_PAGES.profileSettings,
        part: IN_CLUB_SEGMENT,
        iconName: 'app-member-profile-fill',
      }),
    ]);
  }
}
