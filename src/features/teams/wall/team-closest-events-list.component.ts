import { Component, ElementRef, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { merge } from 'rxjs';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { returnsTo } from '@core/platform/app-returns';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { newsOfEventList } from '@features/events/news-of-events';
import type { Event } from '@features/events/records/event';
import { EventFilterModifier } from '@features/events/records/event-filter-modifier';
import { EventFilterProperty } from '@features/events/records/event-filter-property';
import { toUpcomingEventsType } from '@features/events/records/upcoming-events-type';
import { EventItemComponent } from '@features/events/row/event-item.component';
import { EVENT_ITEM_RELATIONS } from '@features/events/row/event-item-relations';
import { followNames } from '@features/events/row/follow-names';
import { UpcomingEventsModule, UpcomingEventsService } from '@features/events/upcoming/upcoming-events.service';
import { ButtonComponent } from '@kit/button/button.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SkeletonItemListComponent } from '@kit/skeleton-item-list/skeleton-item-list.component';

/** What is next in a team, to be answered on the spot. */
@Component({
  selector: 'qor-team-closest-events-list',
  imports: [
    ButtonComponent,
    EventItemComponent,
    ListHeadingComponent,
    LoadedComponent,
    PageLinkPipe,
    RouterLink,
    SkeletonItemListComponent,
    TranslocoPipe,
    UpcomingEventsModule,
  ],
  template: `
    <qor-loaded [of]="events">
      <qor-skeleton-item-list qorSkeleton variant="avatar" [skeletonCount]="3" />
      @if (events.value(); as list) {
        @if (list.length) {
          <qor-list-heading>{{ 'modules.events/labels.upcoming_events.val' | transloco }}</qor-list-heading>
          @for (event of list; track event.id) {
            @let link = eventPage() | pageLink: { teamId: teamId(), eventId: event.id };
            <qor-event-item
              tabindex="-1"
              [event]="event"
              [eventDetailLink]="link"
              [names]="namesOf(event)"
              [routerLink]="link"
            />
          }
          @if (eventsPage() | pageLink: { teamId: teamId() }; as link) {
            <qor-button color="systemContrast" fill="color" tabindex="-1" [routerLink]="link">{{
              'modules.events/actions.show_all.abbr' | transloco
            }}</qor-button>
          }
        }
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
    }

    :host([hidden]) {
      display: none;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    qor-event-item {
      margin-block-end: var(--qor-space-2);
    }
  `,
  host: { '[hidden]': '!wanted() || events.value()?.length === 0' },
})
export class TeamClosestEventsListComponent {
  private readonly upcomingEvents = inject(UpcomingEventsService);
  private readonly pages = inject(PagesRegisterService);

  readonly teamId = input.required<number>();
  /** 0: none, 1: the next three, 2: those of the nearest day. */
  readonly upcomingEventsVisibility = input<number | null>();

  protected readonly eventPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamEventDetail));
  protected readonly eventsPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamEventsIndex));

  private readonly canSeeEvents = toSignal(this.pages.get(EVENTS_PAGES.generalEventsIndex));

  protected readonly wanted = computed(() => {
    if (!this.canSeeEvents()) return undefined;
    const upcomingEventsType = toUpcomingEventsType(this.upcomingEventsVisibility());
    return typeof upcomingEventsType === 'number' ? { teamId: this.teamId(), upcomingEventsType } : undefined;
  });

  protected readonly events: Loaded<Event[]> = keepLoaded({
    params: this.wanted,
    standsAlone: true,
    announced$: merge(
      newsOfEventList(() => this.events.isLoading()),
      // What was next may be over by now.
      returnsTo(inject<ElementRef<Element>>(ElementRef).nativeElement),
    ),
    load: (request, { teamId, upcomingEventsType }) =>
      this.upcomingEvents.getUpcomingEvents({
        ...request,
        filter: DataGridFilter.create(
          [[EventFilterProperty.team_id], FilterOperator.EQUAL, teamId],
          [[EventFilterProperty.specific], FilterOperator.EQUAL, { type: EventFilterModifier.my_team_calendar }],
        ),
        relations: EVENT_ITEM_RELATIONS,
        upcomingEventsType,
      }),
  });
  protected readonly namesOf = followNames(this.events.value);
}
