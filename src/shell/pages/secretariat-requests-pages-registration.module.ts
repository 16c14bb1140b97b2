import { NgModule } from '@angular/core';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { SECRETARIAT_REQUESTS_PAGES } from '@core/pages/secretariat-requests-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { canAccess } from './can-access';

@NgModule()
export class SecretariatRequestsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const shared = { part: PROFILE_SETTINGS_PART, isAvailable$: canAccess(REFERENCE_TYPE.secretariatRequest) };
    this.pagesRegisterService.registerPages([
      this.page({ ...SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestsIndex, ...shared, iconName: 'app-requests' }),
      this.page({
        ...SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestDetail,
        ...shared,
        parent: SECRETARIAT_REQUESTS_PAGES.generalSecretariatRequestsIndex,
      }),
    ]);
  }
}
