import { NgModule } from '@angular/core';
import { CLUB_MANAGER_PAGES } from '@core/pages/club-manager-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class ClubManagerPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([this.page(CLUB_MANAGER_PAGES.index)]);
  }
}
