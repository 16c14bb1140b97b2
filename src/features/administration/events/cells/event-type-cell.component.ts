import { Component, computed, input } from '@angular/core';
import { EventTypeIconComponent } from '@features/events/elements/event-type-icon.component';
import type { EventType } from '@features/events/records/event-type';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { eventDrawerOpener } from './event-drawer-opener';

export interface TypeOfEvent {
  id: number;
  event_type?: EventType | null;
}

/** The picture of an event's type; the name is there for those who can't see it. */
@Component({
  selector: 'qor-management-all-events-event-type-cell',
  imports: [EventTypeIconComponent, TooltipDirective],
  template: `
    @if (type(); as type) {
      @if (openDrawer) {
        <button type="button" [attr.aria-label]="type.name" [qorTooltip]="type.name" (click)="openDrawer(value().id)">
          <qor-event-type-icon width="24px" [eventType]="type" />
        </button>
      } @else {
        <qor-event-type-icon role="img" width="24px" [attr.aria-label]="type.name" [eventType]="type" />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      place-items: center;
    }
  `,
})
export class EventTypeCellComponent {
  readonly value = input.required<TypeOfEvent>();

  protected readonly openDrawer = eventDrawerOpener();
  protected readonly type = computed(() => this.value().event_type);
}
