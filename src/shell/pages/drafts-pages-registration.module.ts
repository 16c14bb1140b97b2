import { NgModule } from '@angular/core';
import { BOARDS_PART } from '@core/pages/app-part';
import { DRAFTS_PAGES } from '@core/pages/drafts-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class DraftsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([
      this.page({ ...DRAFTS_PAGES.draftsReferenceTypeIndexPage, part: BOARDS_PART, iconName: 'draft' }),
    ]);
  }
}
