import { NgModule, inject } from '@angular/core';
import { allTrue } from '@core/lib/all-true';
import { AppPart, PROFILE_SETTINGS_PART } from '@core/pages/app-part';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { MEMBERS_PAGES } from '@core/pages/members-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE, type ReferenceType } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

/** The lists from which the club's staff look after everybody and everything. */
@NgModule()
export class AdministrationPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const permissions = inject(GlobalPermissionsService);
    const forReadersOf = (objectReferenceType: ReferenceType) => ({
      part: PROFILE_SETTINGS_PART,
      parent: AppPart.management,
      isAvailable$: allTrue(
        permissions.canActiveMemberAccessManagement$(),
        permissions.canActiveMember$({ objectReferenceType, permissionType: 'read' }),
      ),
    });
    const underMembers = { parent: `${AppPart.management}/${MEMBERS_PAGES.managementMembersIndex.relativePath}` };
    this.pagesRegisterService.registerPages([
      this.page({
        ...MEMBERS_PAGES.managementMembersIndex,
        ...forReadersOf(REFERENCE_TYPE.member),
        iconName: 'app-people',
      }),
      this.page({
        ...MEMBERS_PAGES.managementMembersRepresentatives,
        ...forReadersOf(REFERENCE_TYPE.memberRepresentative),
        ...underMembers,
        iconName: 'member-representative-author',
      }),
      this.page({
        ...MEMBERS_PAGES.managementMemberDetail,
        ...forReadersOf(REFERENCE_TYPE.member),
        ...underMembers,
      }),
      this.page({
        ...EVENTS_ROUTE_PATHS.managementEventsIndex,
        ...forReadersOf(REFERENCE_TYPE.event),
        iconName: 'app-team-event',
      }),
      this.page({
        ...EVENTS_ROUTE_PATHS.managementSettingsEventCancellationTypesIndex,
        ...forReadersOf(REFERENCE_TYPE.eventCancellationType),
        iconName: 'micro-calendar-warning-bold',
      }),
    ]);
  }
}
