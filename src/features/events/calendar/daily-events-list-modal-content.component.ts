import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { drawnCount } from '@core/lib/drawn-count';
import type { Team } from '@features/teams/records/team';
import { EventPurposeDetailLinkPipe } from '../links/event-purpose-detail-link.pipe';
import { NewEventActionComponent } from '../planning/new-event-action.component';
import { EventItemComponent } from '../row/event-item.component';
import { followNames } from '../row/follow-names';
import type { CalendarDay } from './calendar-day';

@Component({
  selector: 'qor-daily-events-list-modal-content',
  imports: [
    AsyncPipe,
    EventItemComponent,
    EventPurposeDetailLinkPipe,
    FancyDatePipe,
    NewEventActionComponent,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    <h2>{{ calendarDay().date | fancyDate: 'dayName' }} {{ calendarDay().date | fancyDate: 'fancyDate' }}</h2>
    <qor-new-event-action (newEvent)="createEvent()()" />
    @for (event of calendarDay().events.slice(0, drawn()); track event.id) {
      @let original = event.originalEvent;
      @let link = original | eventPurposeDetailLink$ | async;
      <qor-event-item
        tabindex="-1"
        [event]="original"
        [eventDetailLink]="link"
        [names]="namesOf(original)"
        [routerLink]="link"
      />
    } @empty {
      <p>{{ 'modules.events/hints.no_events_in_day.val' | transloco }}</p>
    }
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
  readonly calendarDay = input.required<CalendarDay>();
  readonly teamData = input<Team | null>();
  readonly createEvent = input.required<() => void>();

  protected readonly drawn = drawnCount(() => this.calendarDay().events.length, 1);

  /** The month knows all else about its events. On a slow line they can be answered before. */
  protected readonly namesOf = followNames(() => this.calendarDay().events.map(({ originalEvent }) => originalEvent));
}
