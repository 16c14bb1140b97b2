import { AsyncPipe } from '@angular/common';
import { Component, afterRenderEffect, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { animationFrames, map, switchMap, take } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { ButtonComponent } from '@kit/button/button.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { EventPurposeDetailLinkPipe } from '../links/event-purpose-detail-link.pipe';
import { newsOfEventList } from '../news-of-events';
import type { Event } from '../records/event';
import { EventSpecificType } from '../records/event-specific-type';
import { EventItemComponent } from '../row/event-item.component';
import { followNames } from '../row/follow-names';
import { loadClosestEvents } from './closest-events';

/** The member's next five events, to be answered on the spot. */
@Component({
  selector: 'qor-closest-events-list',
  imports: [
    AsyncPipe,
    ButtonComponent,
    EventItemComponent,
    EventPurposeDetailLinkPipe,
    EventsApiModule,
    ListHeadingComponent,
    LoadedComponent,
    NoResultsComponent,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    @if (allEventsLink()) {
      <qor-loaded [of]="events">
        <div qorSkeleton>
          <!-- Plain boxes: a page that starts has no time for more. -->
          @for (row of skeletonRows; track row) {
            <div class="row"></div>
          }
        </div>
        @if (events.value(); as list) {
          @if (list.length) {
            <qor-list-heading>{{ 'modules.events/labels.upcoming_events.val' | transloco }}</qor-list-heading>
            @for (event of list.slice(0, drawnCount()); track event.id) {
              @let link = event | eventPurposeDetailLink$ | async;
              <qor-event-item
                tabindex="-1"
                [event]="event"
                [eventDetailLink]="link"
                [names]="namesOf(event)"
                [routerLink]="link"
              />
            }
            @if (showAllEventsPageLinkButton() && allEventsLink(); as link) {
              <qor-button color="systemContrast" fill="color" tabindex="-1" [routerLink]="link">{{
                'modules.events/actions.show_all.abbr' | transloco
              }}</qor-button>
            }
          } @else if (showAllEventsPageLinkButton()) {
            <qor-no-results
              illustration="no-events-dualtone"
              [title]="'modules.events/hints.no_upcoming_events.title' | transloco"
            />
          }
        }
      </qor-loaded>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    .row {
      height: 7.5rem;
      border-radius: var(--qor-radius-l);
      background: var(--theme-soft);
    }

    .row,
    qor-event-item,
    qor-button {
      margin-block-end: var(--qor-space-2);
    }
  `,
})
export class ClosestEventsListComponent {
  private readonly eventsApi = inject(EventsApiService);

  readonly showAllEventsPageLinkButton = input(true);

  protected readonly events: Loaded<Event[]> = keepLoaded({
    // A club that keeps its events from the member isn't asked for them.
    params: () => this.allEventsLink() ?? undefined,
    // The page comes first: its tabs can be tapped while the events are still being drawn.
    load: (request) =>
      animationFrames().pipe(
        take(1),
        switchMap(() => loadClosestEvents(this.eventsApi, request)),
      ),
    announced$: newsOfEventList(() => this.events.isLoading()),
    standsAlone: true,
  });

  protected readonly allEventsLink = toSignal(
    inject(PagesRegisterService)
      .get(EVENTS_PAGES.generalPurposeEventsIndex)
      .pipe(map((page) => page && fillPathParams(page.absolutePath, EventSpecificType.simpleEvent))),
  );

  /** The next event can be answered while the others are still being drawn. */
  protected readonly drawnCount = signal(1);

  /** Of places and teams. They are asked for once an event can be answered. */
  protected readonly namesOf = followNames(() => (this.drawnCount() > 1 ? this.events.value() : undefined));

  constructor() {
    afterRenderEffect(() => {
      if (this.events.value()) requestAnimationFrame(() => this.drawnCount.set(Infinity));
    });
  }

  protected readonly skeletonRows = [1, 2, 3, 4, 5];
}
