import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, input, model } from '@angular/core';
import { EventAttendanceChooserComponent } from '../answer/event-attendance-chooser.component';
import type { EventDetailUrl } from '../calendar/calendar-event';
import { DEFAULT_EVENT_RELATIONS } from '../records/default-event-relations';
import type { Event } from '../records/event';
import { BaseEventShellComponent } from './base-event-shell.component';

export interface ExtraEventActions {
  /** Drawn on phones. */
  mobileMenu: TemplateRef<unknown>;
}

/** An event as a card in the colour of its type, with the member's answer and further actions below. */
@Component({
  selector: 'qor-simple-event',
  imports: [BaseEventShellComponent, EventAttendanceChooserComponent, NgTemplateOutlet],
  template: `
    <div class="card" [style.border-inline-start-color]="event()?.event_type?.color">
      <qor-base-event
        size="large"
        [event]="event()"
        [eventDetailClickActionFn]="eventDetailClickActionFn()"
        [eventDetailUrl]="eventDetailUrl()"
        [showDrawers]="showDrawers()"
        [showTransparent]="true"
        (eventChange)="event.set($event)"
      />
      @let hasChooser = withAttendanceChooser() && !event()?.deleted_at;
      @if (hasChooser || extraActions()) {
        <div class="actions">
          @if (hasChooser) {
            <qor-event-attendance-chooser attendanceChooserType="simple" [(event)]="event" />
          }
          @if (extraActions(); as actions) {
            <ng-container [ngTemplateOutlet]="actions.mobileMenu" />
          }
        </div>
      }
    </div>
  `,
  styles: `
    .card {
      overflow: hidden;
      border-inline-start: 4px solid transparent;
      border-radius: var(--qor-radius-m);
    }

    .actions {
      display: flex;
      align-items: center;
      justify-content: flex-end;
      gap: var(--qor-space-2);
      padding: var(--qor-space-2) var(--qor-space-4);
      border-block-start: 1px solid var(--theme-line);
    }

    @media (width >= 768px) {
      .card {
        display: flex;
        justify-content: space-between;
      }

      .actions {
        border: 0;
      }
    }
  `,
})
export class SimpleEventComponent {
  /** What an event must be loaded with to be shown here. */
  static readonly requiredRelations: readonly string[] = [
    ...new Set([...DEFAULT_EVENT_RELATIONS, ...EventAttendanceChooserComponent.requiredRelations]),
  ];

  readonly event = model<Event | null>();
  readonly eventDetailUrl = input<EventDetailUrl | string | null>();
  readonly eventDetailClickActionFn = input<((event: Event) => void) | null>();
  readonly showDrawers = input(true);
  readonly withAttendanceChooser = input(true);
  readonly extraActions = input<ExtraEventActions | null>();
}
