import {
  Component,
  type EnvironmentInjector,
  LOCALE_ID,
  createEnvironmentInjector,
  importProvidersFrom,
  signal,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { startOfMonth } from 'date-fns/startOfMonth';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { oneFrameLater } from '@core/lib/one-frame-later';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { activeMemberId } from '@features/members/active-member-id';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import type { MyEventAttendanceStateDisplayConfiguration } from '../calendar/events-overview-base.component';
import { EventsOverviewComponent } from '../calendar/events-overview.component';
import { monthQuery } from '../calendar/month-query';
import { weekStartOf } from '../calendar/week-start-of';
import { PurposeEventsPagesNavigationComponent } from '../list/purpose-events-pages-navigation.component';
import { BulkAttendanceActionComponent } from '../planning/bulk-attendance/bulk-attendance-action.component';
import { EventFilterModifier } from '../records/event-filter-modifier';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventRelation } from '../records/event-relation';

const MY_CALENDAR = DataGridFilter.create([
  [EventFilterProperty.specific],
  FilterOperator.EQUAL,
  { type: EventFilterModifier.my_calendar, season_id: 'all_active' },
]);

/** The member's month, and the ways to their lists. */
@Component({
  selector: 'qor-events-index-page',
  imports: [
    BulkAttendanceActionComponent,
    ClubContentImageModule,
    EventsOverviewComponent,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    PurposeEventsPagesNavigationComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [title]="title | transloco" />
    <ion-content color="light" qorRefreshable [scrollY]="!isSwiping()">
      <qor-refresher />
      <qor-page-column>
        @if (hasHeader()) {
          <qor-events-overview
            [filter]="filter"
            [myEventAttendanceStateDisplayConfiguration]="displayConfiguration"
            [reloadId]="memberId()"
            (isSwiping)="isSwiping.set($event)"
          />
          <!-- The month is drawn first: it is what people come for. -->
          @defer (on idle) {
            <qor-purpose-events-pages-navigation />
            <qor-bulk-attendance-action />
            <qor-club-content-image *qorPlacement="placement" />
          }
        }
      </qor-page-column>
    </ion-content>
  `,
})
export class EventsIndexPageComponent {
  /** With the tap that opens the page: it has yet to be built. */
  static askAhead(this: void, injector: EnvironmentInjector): void {
    const scope = createEnvironmentInjector([importProvidersFrom(EventsApiModule)], injector);
    const query = monthQuery({
      month: startOfMonth(new Date()),
      weekStartsOn: weekStartOf(injector.get(LOCALE_ID)),
      filter: MY_CALENDAR,
      stateRelation: EventRelation.my_overview_state,
    });
    scope.get(EventsApiService).askAhead({ ...QUIET_REQUEST, options: query });
  }

  protected readonly title = EVENTS_PAGES.generalEventsIndex;
  protected readonly placement = ClubContentImagePlacement.GeneralEventsIndex;
  protected readonly isSwiping = signal(false);
  /** A tap on the tab is answered at once; the month follows. */
  protected readonly hasHeader = oneFrameLater(() => true);

  protected readonly filter = MY_CALENDAR;

  protected readonly displayConfiguration: MyEventAttendanceStateDisplayConfiguration = {
    relationName: EventRelation.my_overview_state,
    getMyEventAttendanceState: (event) => event.my_overview_state,
  };

  protected readonly memberId = activeMemberId();
}
