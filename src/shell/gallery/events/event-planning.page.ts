import { Component, computed, inject } from '@angular/core';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withRelations, withSort } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EventsApiModule } from '@features/events/api/events-api.module';
import { ManagementEventsApiService } from '@features/events/api/management-events-api.service';
import { EventsActionsService } from '@features/events/events-actions.service';
import { EventDrawerComponent } from '@features/events/planning/drawer/event-drawer.component';
import { EventModalFormsModule } from '@features/events/planning/event-modal-forms.module';
import { EventModalFormsService } from '@features/events/planning/event-modal-forms.service';
import { DEFAULT_EVENT_RELATIONS } from '@features/events/records/default-event-relations';
import type { Event } from '@features/events/records/event';
import { EventRelation } from '@features/events/records/event-relation';
import { ButtonComponent } from '@kit/button/button.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const { event_cancellation_type, future_events_count } = EventRelation;
const NEXT_EVENTS = createDataGridOptions(
  withFilter('is_future', FilterOperator.EQUAL, true),
  withRelations([...DEFAULT_EVENT_RELATIONS, event_cancellation_type, future_events_count]),
  withSort('range_from', 'ascend'),
);

/** The forms that no page of the app opens, and an event that is cancelled. */
@Component({
  selector: 'qor-gallery-event-planning',
  imports: [
    ButtonComponent,
    EventDrawerComponent,
    EventModalFormsModule,
    EventsApiModule,
    GalleryExampleComponent,
    LoadedComponent,
  ],
  template: `
    <qor-loaded [of]="events">
      <qor-gallery-example heading="New events">
        <qor-button (click)="forms.openCreateEventForm().subscribe()">New event</qor-button>
      </qor-gallery-example>
      @if (meeting(); as event) {
        <qor-gallery-example [heading]="event.name">
          <qor-button (click)="forms.openUpdateEventForm(event).subscribe()">Edit</qor-button>
          <qor-button (click)="forms.openAddAttachmentFilesForm(event)">Attachments</qor-button>
          <qor-button (click)="forms.openSetEventPurposeForm(event)">Convert</qor-button>
          <qor-button (click)="forms.duplicateEvent(event)">Copy</qor-button>
        </qor-gallery-example>
      }
      @if (training(); as event) {
        <qor-gallery-example heading="A training of a repetition">
          <qor-button (click)="forms.openUpdateEventForm(event).subscribe()">Edit training</qor-button>
          <qor-button (click)="forms.openArchiveEventForm(event)">Cancel</qor-button>
          <qor-button (click)="forms.openDeleteEventForm(event)">Delete</qor-button>
          <qor-button (click)="forms.openStateRepetitiveAttendanceForm({ event }).subscribe()">Excuse</qor-button>
        </qor-gallery-example>
      }
      <qor-gallery-example heading="Files">
        <qor-button (click)="forms.exportEventsAttendances()">Export</qor-button>
      </qor-gallery-example>
      @if (training(); as event) {
        <qor-gallery-example heading="In a drawer">
          <qor-event-drawer [itemId]="event.id" />
        </qor-gallery-example>
      }
      @if (cancelled(); as event) {
        <qor-gallery-example heading="Cancelled, in a drawer">
          <qor-event-drawer [itemId]="event.id" />
        </qor-gallery-example>
      }
    </qor-loaded>
  `,
  styles: `
    qor-button {
      margin-bottom: var(--qor-space-2);
    }
  `,
})
export class EventPlanningPage {
  private readonly managementEvents = inject(ManagementEventsApiService);
  protected readonly forms = inject(EventModalFormsService);

  protected readonly events = keepLoaded({
    load: (request) => this.managementEvents.getAll({ ...request, options: NEXT_EVENTS }),
    announced$: inject(EventsActionsService).eventsUpdated,
  });

  protected readonly meeting = this.first((event) => event.isSimpleEvent);
  protected readonly training = this.first((event) => event.isTraining && !!event.future_events_count);
  protected readonly cancelled = this.first((event) => event.is_archived === true);

  private first(isWanted: (event: Event) => boolean) {
    return computed(() => this.events.value()?.find(isWanted));
  }
}
