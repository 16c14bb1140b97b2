import { NgModule } from '@angular/core';
import { IN_CLUB_SEGMENT } from '@core/pages/app-part';
import { EVENTS_ROUTE_PATHS } from '@core/pages/events-pages';
import { PagesRegistrationModule } from '@core/pages/pages-registration.module';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { canAccess } from './can-access';

@NgModule()
export class EventsPagesRegistrationModule extends PagesRegistrationModule {
  protected override registerPages(): void {
    const shared = { part: IN_CLUB_SEGMENT, isAvailable$: canAccess(REFERENCE_TYPE.event) };
    const underIndex = { ...shared, parent: EVENTS_ROUTE_PATHS.generalEventsIndex };
    this.pagesRegisterService.registerPages([
      this.page({ ...EVENTS_ROUTE_PATHS.generalPurposeEventsIndex, ...underIndex }),
      this.page({ ...EVENTS_ROUTE_PATHS.generalPurposeEventDetail, ...underIndex }),
      this.page({ ...EVENTS_ROUTE_PATHS.generalEventsIndex, ...shared, iconName: 'app-calendar-fill' }),
      this.page({ ...EVENTS_ROUTE_PATHS.generalEventDetailResolver, ...shared }),
    ]);
  }
}
