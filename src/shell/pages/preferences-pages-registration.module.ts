import { NgModule } from '@angular/core';
import { PREFERENCES_PAGES } from '@core/pages/preferences-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class PreferencesPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([this.page({ ...PREFERENCES_PAGES.index, iconName: 'app-settings' })]);
  }
}
