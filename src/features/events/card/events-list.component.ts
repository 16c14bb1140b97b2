import { AsyncPipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { sortBy } from '@core/lib/sort-by';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import type { EventDetailUrl } from '../calendar/calendar-event';
import type { Event } from '../records/event';
import { BaseEventShellComponent } from './base-event-shell.component';

/** Events one below the other. */
@Component({
  selector: 'qor-events-list',
  imports: [AsyncPipe, BaseEventShellComponent, NoResultsComponent, TranslocoPipe],
  template: `
    @for (event of shown(); track event.id) {
      <qor-base-event [event]="event" [eventDetailUrl]="eventDetailUrl()?.(event) | async" />
    } @empty {
      <qor-no-results [title]="'modules.events/labels.no_events_to_show.val' | transloco" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-2);
    }
  `,
})
export class EventsListComponent {
  readonly events = input<readonly Event[]>([]);
  readonly eventDetailUrl = input<EventDetailUrl | null>();
  readonly sortByRange = input(true);

  protected readonly shown = computed(() =>
    this.sortByRange() ? sortBy([...this.events()]).asc(({ range }) => range?.from) : this.events(),
  );
}
