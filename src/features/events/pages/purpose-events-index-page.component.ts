import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { DataGridFilter, type FilterTuple } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { eventsTimeScopeTabs } from '../list/events-time-scope-tabs';
import { FilteredEventsListComponent } from '../list/filtered-events-list.component';
import { EventFilterModifier } from '../records/event-filter-modifier';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventPurpose } from '../records/event-purpose';
import { specificTypeToPurpose } from '../records/event-specific-type';
import { EventsTimeScope } from '../records/events-time-scope';

const { EQUAL } = FilterOperator;

const TITLES: Record<EventPurpose, string> = {
  [EventPurpose.none]: 'modules.events/labels.all_events.val',
  [EventPurpose.nomination]: 'modules.events/specific_types.labels.nomination_plural.val',
  [EventPurpose.application]: 'modules.events/specific_types.labels.application_plural.val',
  [EventPurpose.organizing]: 'modules.events/specific_types.labels.organizing_plural.val',
};

/** The member's events: all of them, or those where something is asked. */
@Component({
  selector: 'qor-purpose-events-index-page',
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
    <qor-page-header [parentPageId]="parentPage" [title]="title() | transloco">
      <qor-fragment-tabs [tabs]="time.tabs" (click)="content.scrollToTop()" />
    </qor-page-header>
    <ion-content #content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-filtered-events-list [eventsFilter]="filter()" [eventsSorter]="time.sorter()" />
      </qor-page-column>
    </ion-content>
  `,
})
export class PurposeEventsIndexPageComponent {
  protected readonly parentPage = EVENTS_PAGES.generalEventsIndex;
  protected readonly time = eventsTimeScopeTabs();

  /** An address that names no kind shows all events. */
  private readonly purpose = toSignal(
    inject(ActivatedRoute).paramMap.pipe(
      map((params) => specificTypeToPurpose(params.get('eventSpecificType')) ?? EventPurpose.none),
    ),
  );

  protected readonly title = computed(() => TITLES[this.purpose() ?? EventPurpose.none]);

  protected readonly filter = computed(() => {
    const purpose = this.purpose();
    return purpose ? DataGridFilter.create(...eventsOf(purpose, this.time.scope())) : null;
  });
}

function eventsOf(purpose: EventPurpose, scope: EventsTimeScope): FilterTuple[] {
  const isPresent = scope === EventsTimeScope.present;
  if (purpose === EventPurpose.none) {
    return [
      [[EventFilterProperty.specific], EQUAL, { type: EventFilterModifier.my_overview }],
      [[EventFilterProperty.is_future], EQUAL, isPresent],
    ];
  }
  return [
    isPresent
      ? [[EventFilterProperty.specific], EQUAL, { type: EventFilterModifier.my_future }]
      : [[EventFilterProperty.my_past], EQUAL, true],
    [[EventFilterProperty.purpose], EQUAL, purpose],
  ];
}
