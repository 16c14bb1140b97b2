import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { HintComponent } from '@kit/hint/hint.component';
import { EventItemComponent } from '../../row/event-item.component';
import type { PlaceEventsListData } from './place-events-lists';

/** What takes place at one place. */
@Component({
  selector: 'qor-place-events-list',
  imports: [EventItemComponent, HintComponent, TranslocoPipe],
  template: `
    @if (placeEventsListData(); as data) {
      <h2>{{ data.placeName }}</h2>
      @if (data.unavailableEventsCount) {
        <qor-hint
          [text]="
            'modules.events/hints.additional_events_count_without_read_permission.val'
              | transloco: { EVENTS_COUNT: data.unavailableEventsCount }
          "
        />
      }
      @for (event of data.events; track event.id) {
        <qor-event-item
          [event]="event"
          [isClickable]="false"
          [showAttendanceChooser]="false"
          [showBottomTags]="false"
        />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-2);
    }

    h2 {
      margin: 0;
      font-size: var(--qor-text-m);
      overflow-wrap: anywhere;
    }
  `,
})
export class PlaceEventsListComponent {
  readonly placeEventsListData = input<PlaceEventsListData | null>();
}
