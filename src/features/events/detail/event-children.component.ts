import { Component, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { EventAttendanceChooserComponent } from '../answer/event-attendance-chooser.component';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { DEFAULT_EVENT_RELATIONS } from '../records/default-event-relations';
import type { Event } from '../records/event';
import { EventFilterProperty } from '../records/event-filter-property';
import { EventRelation } from '../records/event-relation';
import { EventItemComponent } from '../row/event-item.component';

const CHILDREN = createDataGridOptions(
  withSort(EventFilterProperty.range_from, 'ascend'),
  withRelations([
    ...new Set([
      ...DEFAULT_EVENT_RELATIONS,
      ...EventAttendanceChooserComponent.requiredRelations,
      EventRelation.game_match,
    ]),
  ]),
  withoutPagination,
);

/** The events that belong to another one, such as the matches of a tournament. */
@Component({
  selector: 'qor-event-children',
  imports: [EventItemComponent, EventsApiModule, ListHeadingComponent, LoadedComponent, TranslocoPipe],
  template: `
    <qor-list-heading>{{ 'modules.events/labels.children_events.val' | transloco }}</qor-list-heading>
    <qor-loaded [of]="children">
      @for (event of children.value(); track event.id) {
        <qor-event-item
          iconSize="medium"
          [event]="event"
          [isClickable]="false"
          [showAttendanceChooser]="false"
          [showBottomTags]="false"
        />
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    qor-event-item + qor-event-item {
      margin-block-start: var(--qor-space-2);
    }
  `,
})
export class EventChildrenComponent {
  private readonly events = inject(EventsApiService);

  readonly event = input.required<Event>();

  protected readonly children = keepLoaded({
    params: () => (this.event().is_parent ? this.event().id : undefined),
    load: (request, id) => this.events.getEventChildren(id, { ...request, options: CHILDREN }),
    standsAlone: true,
  });
}
