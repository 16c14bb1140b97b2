import { NgModule } from '@angular/core';
import { IN_CLUB_SEGMENT } from '@core/pages/app-part';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class InClubDashboardPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({ ...IN_CLUB_DASHBOARD_PAGES.dashboard, part: IN_CLUB_SEGMENT, iconName: 'app-home-fill' }),
    ]);
  }
}
