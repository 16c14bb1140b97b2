import { NgModule } from '@angular/core';
import { PUBLIC_SEGMENT } from '@core/pages/app-part';
import { PUBLIC_PAGES } from '@core/pages/public-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';

@NgModule()
export class PublicPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    this.pagesRegisterService.registerPages([this.page({ ...PUBLIC_PAGES.starter, part: PUBLIC_SEGMENT })]);
  }
}
