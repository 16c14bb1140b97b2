import { NgModule, inject } from '@angular/core';
import { map } from 'rxjs';
import { PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { AuthService } from '@session/auth.service';
import { canAccess } from './can-access';

@NgModule()
export class MemberProfilePagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const usesHealthCheckups$ = inject(AuthService).readyCurrentSession$.pipe(
      map((session) => !!session?.club?.configuration?.use_health_checkups),
    );
    const canReadConsents$ = canAccess(REFERENCE_TYPE.consent);
    const inProfile = { part: PROFILE_SETTINGS_PART, parent: MEMBERS_PAGES.generalMemberProfile };

    this.pagesRegisterService.registerPages([
      this.page({
        ...MEMBERS_PAGES.generalMemberProfile,
        part: PROFILE_SETTINGS_PART,
        iconName: 'app-member-activity',
      }),
      this.page({ ...MEMBERS_PAGES.generalMemberProfileUpdate, ...inProfile, iconName: 'app-member-edit' }),
      this.page({
        ...MEMBERS_PAGES.generalMemberHealthCheckups,
        ...inProfile,
        iconName: 'app-health',
        isAvailable$: usesHealthCheckups$,
      }),
      this.page({ ...MEMBERS_PAGES.generalMemberFiles, ...inProfile, iconName: 'app-file' }),
      this.page({
        ...MEMBERS_PAGES.generalMemberConsents,
        ...inProfile,
        iconName: 'app-agreements',
        isAvailable$: canReadConsents$,
      }),
    ]);
  }
}
