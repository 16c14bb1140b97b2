import { AsyncPipe } from '@angular/common';
import { Component, ElementRef, computed, inject, input, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { filter, tap } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { returnsTo } from '@core/platform/app-returns';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import { withPagination, withRelations } from '@core/query/data-grid-modifiers';
import type { DataGridSorter } from '@core/query/data-grid-sorter';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { EventPurposeDetailLinkPipe } from '../links/event-purpose-detail-link.pipe';
import type { Event } from '../records/event';
import { EventItemComponent } from '../row/event-item.component';
import { EVENT_ITEM_RELATIONS } from '../row/event-item-relations';
import { followNames } from '../row/follow-names';

/** An endless list of events. Without a filter or a sorter it waits. */
@Component({
  selector: 'qor-filtered-events-list',
  imports: [
    AsyncPipe,
    EntityListShellComponent,
    EventItemComponent,
    EventPurposeDetailLinkPipe,
    EventsApiModule,
    NoResultsComponent,
    PageLinkPipe,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    <qor-entity-list [dataLoader]="load" [emptyContentTpl]="empty" [options]="options()" [recordTpl]="row" />

    <ng-template let-event #row>
      @if (teamId(); as teamId) {
        @if (teamEventPage$ | async; as page) {
          <qor-event-item
            tabindex="-1"
            [event]="event"
            [names]="namesOf(event)"
            [routerLink]="page | pageLink: { teamId, eventId: event.id }"
          />
        }
      } @else {
        @let link = event | eventPurposeDetailLink$ | async;
        <qor-event-item
          tabindex="-1"
          [event]="event"
          [eventDetailLink]="link"
          [names]="namesOf(event)"
          [routerLink]="link"
        />
      }
    </ng-template>

    <ng-template #empty>
      <qor-no-results illustration="no-events-dualtone" [title]="'modules.events/labels.no_events.val' | transloco" />
    </ng-template>
  `,
})
export class FilteredEventsListComponent {
  private readonly eventsApi = inject(EventsApiService);

  /** Opens the events on the wall of this team. */
  readonly teamId = input<number | null>();
  readonly eventsFilter = input<DataGridFilter | null>();
  readonly eventsSorter = input<DataGridSorter | null>();

  protected readonly options = computed(() => {
    const [filter, sorter] = [this.eventsFilter(), this.eventsSorter()];
    if (!filter || !sorter) return null;
    return Object.assign(createDataGridOptions(withRelations(EVENT_ITEM_RELATIONS), withPagination()), {
      filter,
      sorter,
    });
  });

  protected readonly teamEventPage$ = inject(PagesRegisterService).get(TEAMS_PAGES.generalTeamEventDetail);

  private readonly latest = signal<readonly Event[]>([]);
  protected readonly namesOf = followNames(this.latest);

  protected readonly load = (request: RequestOptions) =>
    this.eventsApi.getAllWithMetaUnnamed(request).pipe(tap(({ data }) => this.latest.set(data)));

  constructor() {
    const page = inject(RefreshableDirective, { optional: true });
    const list = inject<ElementRef<Element>>(ElementRef).nativeElement;
    // Whoever has scrolled on would lose the place: there the list stays as it is.
    returnsTo(list)
      .pipe(
        filter(() => list.getBoundingClientRect().top > 0),
        takeUntilDestroyed(),
      )
      .subscribe(() => page?.renew());
  }
}
