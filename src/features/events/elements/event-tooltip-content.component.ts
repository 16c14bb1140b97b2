import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DateRangePipe } from '@core/i18n/date-range.pipe';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { EnumeratorValuePipe } from '@features/enumerators/elements/enumerator-value.pipe';
import { EnumeratorsModule } from '@features/enumerators/enumerators.module';
import { DrawersService } from '@kit/drawers/drawers.service';
import type { Event } from '../records/event';
import { EventPlaceComponent } from './event-place.component';
import { EventTypeIconComponent } from './event-type-icon.component';
import { SimpleEventAttendantsListComponent } from './simple-event-attendants-list.component';

/** What an event of a calendar is about, in a few lines. */
@Component({
  selector: 'qor-event-tooltip-content',
  imports: [
    AsyncPipe,
    DateRangePipe,
    EnumeratorValuePipe,
    EnumeratorsModule,
    EventPlaceComponent,
    EventTypeIconComponent,
    SimpleEventAttendantsListComponent,
    TranslocoPipe,
  ],
  template: `
    @if (event(); as event) {
      <button type="button" (click)="openEvent(event)">
        <qor-event-type-icon [eventType]="event.event_type" />
        <strong>{{ event.name }}</strong>
      </button>
      @if (event.is_archived) {
        <strong class="cancelled">{{ 'modules.events/labels.event_canceled.val' | transloco }}</strong>
      }
      <strong>{{ event.range | dateRange }}</strong>
      @if (event.place || event.place_id) {
        <span
          >{{ 'modules.places/labels.place.val' | transloco }}:
          <strong><qor-event-place [event]="event" [showDrawer]="false" /></strong
        ></span>
      }
      <span
        >{{ 'shared/labels.event_type.val' | transloco }}: <strong>{{ event.event_type?.name }}</strong></span
      >
      @if (state(); as state) {
        <span class="state">{{ state | enumeratorValue$: 'event_member_state' | async }}</span>
      }
      <qor-simple-event-attendants-list [event]="event" />
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: start;
      gap: var(--qor-space-1);
    }

    button {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
    }

    .cancelled {
      color: var(--theme-color-danger-text);
    }

    .state {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class EventTooltipContentComponent {
  private readonly drawers = inject(DrawersService);

  readonly event = input<Event | null>();
  readonly eventMyAttendanceStateTypeFn = input<((event: Event) => number | null) | null>();

  protected readonly state = computed(() => {
    const event = this.event();
    return event ? this.eventMyAttendanceStateTypeFn()?.(event) : null;
  });

  protected openEvent({ id: itemId }: Event): void {
    this.drawers.openDrawer(REFERENCE_TYPE.event, { itemId });
  }
}
