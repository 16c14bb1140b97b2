import { Component, computed } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { routeId } from '@core/pages/route-values';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { eventsTimeScopeTabs } from '../list/events-time-scope-tabs';
import { FilteredEventsListComponent } from '../list/filtered-events-list.component';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventsTimeScope } from '../records/events-time-scope';

const { EQUAL } = FilterOperator;

@Component({
  selector: 'qor-team-events-index-page',
  imports: [
    FilteredEventsListComponent,
    FragmentTabsComponent,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="pages.generalTeamsIndex" [title]="pages.generalTeamEventsIndex | transloco">
      <qor-fragment-tabs [tabs]="time.tabs" (click)="content.scrollToTop()" />
    </qor-page-header>
    <ion-content #content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-filtered-events-list [eventsFilter]="filter()" [eventsSorter]="time.sorter()" [teamId]="teamId()" />
      </qor-page-column>
    </ion-content>
  `,
})
export class TeamEventsIndexPageComponent {
  protected readonly pages = TEAMS_PAGES;
  protected readonly time = eventsTimeScopeTabs();
  protected readonly teamId = routeId('teamId');

  protected readonly filter = computed(() => {
    const [teamId, scope] = [this.teamId(), this.time.scope()];
    return teamId
      ? DataGridFilter.create(
          [[EventFilterProperty.team_id], EQUAL, teamId],
          [[EventFilterProperty.is_future], EQUAL, scope === EventsTimeScope.present],
        )
      : null;
  });
}
