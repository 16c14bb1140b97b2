import { NgModule } from '@angular/core';
import { IN_CLUB_SEGMENT } from '@core/pages/app-part';
import { IN_CLUB_ERROR_PAGES } from '@core/pages/in-club-error-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class InClubErrorPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({ ...IN_CLUB_ERROR_PAGES.notImplementedInClub, part: IN_CLUB_SEGMENT }),
      this.page({ ...IN_CLUB_ERROR_PAGES.notFoundInClub, part: IN_CLUB_SEGMENT }),
      this.page({ ...IN_CLUB_ERROR_PAGES.serverErrorInClub, part: IN_CLUB_SEGMENT }),
      this.page({ ...IN_CLUB_ERROR_PAGES.maintenanceInClub, part: IN_CLUB_SEGMENT }),
    ]);
  }
}
