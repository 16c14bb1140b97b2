import { AsyncPipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, of, timeout } from 'rxjs';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { drawnCount } from '@core/lib/drawn-count';
import type { Team } from '@features/teams/records/team';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { EventsApiService } from '../api/events-api.service';
import { EventPurposeDetailLinkPipe } from '../links/event-purpose-detail-link.pipe';
import { NewEventActionComponent } from '../planning/new-event-action.component';
import type { Event } from '../records/event';
import { EventItemComponent } from '../row/event-item.component';
import type { CalendarDay } from './calendar-day';

/** Milliseconds. */
const PATIENCE = 1000;

@Component({
  selector: 'qor-daily-events-list-modal-content',
  imports: [
    AsyncPipe,
    EventItemComponent,
    EventPurposeDetailLinkPipe,
    FancyDatePipe,
    LoadedComponent,
    NewEventActionComponent,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    <h2>{{ calendarDay().date | fancyDate: 'dayName' }} {{ calendarDay().date | fancyDate: 'fancyDate' }}</h2>
    <qor-new-event-action (newEvent)="createEvent()()" />
    <qor-loaded skeleton="textWithIcon" [of]="loaded">
      @if (loaded.value(); as events) {
        @for (event of events.slice(0, drawn()); track event.id) {
          @let link = event | eventPurposeDetailLink$ | async;
          <qor-event-item
            tabindex="-1"
            [event]="event"
            [eventDetailLink]="link"
            [routerLink]="link"
            (click)="close()()"
          />
        } @empty {
          <p>{{ 'modules.events/hints.no_events_in_day.val' | transloco }}</p>
        }
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
      min-height: 100%;
      padding: var(--qor-space-2) var(--qor-space-4) calc(var(--qor-space-4) + var(--ion-safe-area-bottom, 0px));
    }

    h2 {
      margin: var(--qor-space-3) 0;
      font-size: var(--qor-text-l);
      text-align: center;
    }

    qor-new-event-action,
    qor-event-item {
      margin-block-end: var(--qor-space-2);
    }

    p {
      color: var(--theme-color-medium-text);
      text-align: center;
    }
  `,
})
export class DailyEventsListModalContentComponent {
  private readonly eventsApi = inject(EventsApiService);

  readonly calendarDay = input.required<CalendarDay>();
  readonly teamData = input<Team | null>();
  readonly close = input.required<() => void>();
  readonly createEvent = input.required<() => void>();

  /** The month knows everything about them but the names of their places. */
  protected readonly loaded = keepLoaded({
    params: this.calendarDay,
    load: (_, { events }) => this.namePlaces(events.map(({ originalEvent }) => originalEvent)),
  });
  protected readonly drawn = drawnCount(() => this.loaded.value()?.length ?? 0, 1);

  /** An event can be answered without the name of its place. */
  private namePlaces(events: Event[]): Observable<Event[]> {
    return this.eventsApi.withPlaces(events).pipe(timeout({ first: PATIENCE, with: () => of(events) }));
  }
}
