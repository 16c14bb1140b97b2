import { Component } from '@angular/core';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { BrowserEventsOverviewComponent } from '@features/events/calendar/browser-events-overview.component';
import { EventsListComponent } from '@features/events/card/events-list.component';
import { SimpleEventComponent } from '@features/events/card/simple-event.component';
import { EventTooltipContentComponent } from '@features/events/elements/event-tooltip-content.component';
import { EventFilterModifier } from '@features/events/records/event-filter-modifier';
import { EventFilterProperty } from '@features/events/records/event-filter-property';
import { EVENT_CASES } from '@features/events/testing/event-cases';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-event-cards',
  imports: [
    BrowserEventsOverviewComponent,
    EventTooltipContentComponent,
    EventsListComponent,
    GalleryExampleComponent,
    SimpleEventComponent,
  ],
  template: `
    <qor-gallery-example heading="A card with an answer">
      <qor-simple-event [event]="events[0]" />
    </qor-gallery-example>
    <qor-gallery-example heading="What a pointer on an event shows">
      <qor-event-tooltip-content [event]="events[0]" />
    </qor-gallery-example>
    <qor-gallery-example heading="A list">
      <qor-events-list [events]="events" />
    </qor-gallery-example>
    <qor-gallery-example heading="A month for wide screens">
      <qor-browser-events-overview [filter]="filter" [reloadId]="1" />
    </qor-gallery-example>
  `,
})
export class EventCardsPage {
  protected readonly events = EVENT_CASES.slice(0, 3).map(([, event]) => event);
  protected readonly filter = DataGridFilter.create([
    [EventFilterProperty.specific],
    FilterOperator.EQUAL,
    { type: EventFilterModifier.my_calendar },
  ]);
}
