import { NgModule } from '@angular/core';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { DOCUMENTS_PAGES } from '@core/pages/documents-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { canAccess } from './can-access';

@NgModule()
export class DocumentsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const shared = { part: PROFILE_SETTINGS_PART, isAvailable$: canAccess(REFERENCE_TYPE.document) };
    this.pagesRegisterService.registerPages([
      this.page({ ...DOCUMENTS_PAGES.generalDocumentsIndex, ...shared, iconName: 'app-documents' }),
      this.page({ ...DOCUMENTS_PAGES.generalDocumentDetail, ...shared, parent: DOCUMENTS_PAGES.generalDocumentsIndex }),
    ]);
  }
}
