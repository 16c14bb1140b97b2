import { NgModule, inject } from '@angular/core';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { DOCUMENTS_PAGES } from '@core/pages/documents-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

@NgModule()
export class DocumentsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const isAvailable$ = inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.document,
      permissionType: 'access',
    });
    const shared = { part: PROFILE_SETTINGS_PART, isAvailable$ };
    this.pagesRegisterService.registerPages([
      this.page({ ...DOCUMENTS_PAGES.generalDocumentsIndex, ...shared, iconName: 'app-documents' }),
      this.page({ ...DOCUMENTS_PAGES.generalDocumentDetail, ...shared, parent: DOCUMENTS_PAGES.generalDocumentsIndex }),
    ]);
  }
}
