import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { AlertComponent } from '@kit/alert/alert.component';
import type { Event } from '../../records/event';

/** Says that an event doesn't take place, and why. */
@Component({
  selector: 'qor-event-cancellation-alert',
  imports: [AlertComponent, TranslocoPipe],
  template: `
    @let cancelled = event();
    @if (cancelled?.is_archived) {
      @let reason = cancelled?.event_cancellation_type?.label;
      @let note = cancelled?.cancellation_note;
      <qor-alert
        qorAtom="warning"
        [content]="note ? ('modules.events/labels.cancellation_note_type.val' | transloco) + ': ' + note : null"
        [heading]="('modules.events/labels.event_is_cancelled.val' | transloco) + (reason ? ' - ' + reason : '')"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host:not(:has(qor-alert)) {
      display: none;
    }
  `,
})
export class EventCancellationAlertComponent {
  readonly event = input<Pick<Event, 'is_archived' | 'event_cancellation_type' | 'cancellation_note'> | null>();
}
